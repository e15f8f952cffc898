using static SnowTown.Phone.Model.BoyHobby;
using static SnowTown.Phone.Model.ContactGiftName;
using static SnowTown.Phone.Model.GiftInLockState;

namespace SnowTown.Phone.Model;

// What a new game begins with.
public sealed partial class GameContactData
{
    const int Needed = 65;

    static List<ContactRoleData> NewRoles() =>
    [
        Friend(ContactRoleName.Boy, 21, 100, 80, 0, 0, 80, Reading, Cooking),
        Friend(ContactRoleName.Evan, 18, 75, 50, -1, -2, 50, Sports, Camping),
        Friend(ContactRoleName.Charlie, 19, 75, 30, -2, -5, 30, Technology, Singing),
        Friend(ContactRoleName.Guide, 18, 65, 20, -5, -7, 20, Fashion, Painting),
        Friend(ContactRoleName.Paul, 20, 55, 10, -7, -10, 20, Food, Gardening),
        Friend(ContactRoleName.Kurt, 21, 45, 30, -10, -12, 20, Travel, Writing),
        Friend(ContactRoleName.Brian, 18, 35, 20, -12, -15, 10, Dance, Fitness),
        Friend(ContactRoleName.Scott, 20, 30, 40, -15, -17, 10, Drawing, Hiking),
        Friend(ContactRoleName.Yuri, 22, 20, 50, -17, -20, 10, Gardening, Bakery),
        Friend(ContactRoleName.Victor, 24, 10, 30, -20, -25, 10, Music, Reading),
    ];

    static ContactRoleData Friend(ContactRoleName name, int aga, int rank, int hearts, int timeDown, int showDown, int least,
        params BoyHobby[] hobbies)
    {
        var boy = new ContactRoleData(name, aga, rank, (int)name, hearts, timeDown, showDown, least,
            Needed)
        { isNewUnLock = ContactNewUnlockType.Unlocked };
        boy.InitHobbies(hobbies);
        return boy;
    }

    static List<ContactGiftData> NewGifts() =>
    [
        new(Watch, 20, 10, RV), new(Cake, 20, 30, RV), new(Chocklate, 10, 480, Free), new(Rose, 25, 60, RV), new(Pen, 10, 240, Free),
        new(Books, 20, 15, RV), new(SportsBracelet, 10, 240, Free), new(Shoes, 20, 5, RV), new(Keyboard, 5, 240, Free), new(Mobile, 15, 30, RV),
        new(Perfume, 10, 240, Free), new(Backpack, 10, 240, Free), new(ContactGiftName.Camera, 20, 15, RV), new(CDPlayer, 5, 480, Free), new(Earphone, 15, 30, RV),
        new(Speaker, 15, 30, RV), new(Drawingbook, 10, 240, Free), new(Watercolor, 20, 5, RV), new(Pottedcactus, 10, 240, Free), new(FishTank, 20, 15, RV),
    ];
}
