#pragma once

// The simulated state of the device's calendar, photo album and wallet. A desktop has no such permissions, so
// everything is allowed unless a test changes it. Main thread only.
struct PersonalApps
{
    enum class Wallet { None, Passbook, Wallet };

    bool allowsCalendarAccess = true;
    bool allowsPhotoAccess = true;
    Wallet wallet = Wallet::Wallet;

    static PersonalApps &current();
};
