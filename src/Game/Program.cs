using SnowTown.Data;

// The build asks for the file that players start with.
if (args is ["write-database", var file, var tables])
{
    ShippedDatabase.Write(file, tables);
    return;
}
Console.WriteLine("Nothing here yet.");
