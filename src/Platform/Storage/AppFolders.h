#pragma once

#include "Platform/Foundation/Singletons.h"

#include <QString>

#include <memory>
#include <mutex>

// Where the application keeps things: below $XDG_DATA_HOME/resvana, or below RESVANA_DATA where that is set. A folder
// is there once it has been asked for, and only its owner can look inside.
class AppFolders
{
public:
    static QString documents();
    static QString applicationSupport();
    static QString caches();
    static QString temporary();
    // What the application is shipped with: RESVANA_RESOURCES, or the nearest `resources` above the program.
    static QString resources();

    static QString root();
    static void setRoot(const QString &root);
    // True for all but the user's own folders: tests and trial runs leave the user's secrets alone, too.
    static bool areTemporary();

    // Makes the folder, with what is missing above it; everybody but its owner is kept out.
    static bool make(const QString &folder);
    // Tells backup programs to leave the folder out.
    static bool excludeFromBackup(const QString &folder);

    // The one T of these folders, made on first use; tests that move the root get another.
    template <class T, class Make>
    static std::shared_ptr<T> shared(Make make)
    {
        struct Shared
        {
            std::mutex mutex;
            QString root;
            std::shared_ptr<T> instance;
        };
        Shared &shared = singleton<Shared>();
        std::lock_guard guard(shared.mutex);
        if (const QString now = root(); !shared.instance || shared.root != now) {
            shared.instance = make();
            shared.root = now;
        }
        return shared.instance;
    }
};
