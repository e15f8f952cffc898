/*
 * Seals the app named by the sole argument; any other number of arguments ends with 1.
 */
using SnowTown.Seal;

if (args is not [var app])
{
    Console.Error.WriteLine("Which app is to be sealed?");
    return 1;
}
AppSeal.Close(app);
return 0;
