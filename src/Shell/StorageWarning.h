#pragma once

#include "Core/Localization/TranslationTag.h"
#include "Platform/Foundation/Object.h"

class Lifecycle;

// Tells the user when data can't be stored, because the disk is full or the keyring is locked: once, and again after
// the application was in the background. Also says once why stored data is missing. Main thread only.
class StorageWarning : public Object
{
public:
    explicit StorageWarning(Lifecycle &app);

    // Whether everything is stored. If the keyring is locked, asks the user what to do, and ends the application if
    // they accept the loss.
    bool mayQuit();

private:
    void warnOfFullDisk();
    void warnOfLockedKeyring();
    void explainMissingData();
    static void offerToUnlock(TranslationTag message);

    bool isWarned_ = false;
    bool isLocked_ = false; // data waits for the keyring
    bool isExplained_ = false;
    Subscription unwrittenData_, lockedData_, unreadData_, keychainAnswers_;
};
