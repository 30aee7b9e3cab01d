#pragma once

#include "Platform/Foundation/Singletons.h"

#include <QString>

#include <memory>
#include <mutex>

// The application's data folders, under $XDG_DATA_HOME/resvana or, if set, RESVANA_DATA. Each is created on first use
// with owner-only permissions.
class AppFolders
{
public:
    static QString documents();
    static QString applicationSupport();
    static QString caches();
    static QString temporary();
    // The bundled resources: RESVANA_RESOURCES, or the nearest `resources` folder above the executable.
    static QString resources();

    static QString root();
    static void setRoot(const QString &root);
    // True unless these are the user's real folders. Tests and trial runs must not touch the user's keychain either.
    static bool areTemporary();

    // Creates the folder and any missing parents, with owner-only permissions.
    static bool make(const QString &folder);
    // Excludes the folder from backups.
    static bool excludeFromBackup(const QString &folder);

    // The shared T for the current root, created on first use. Changing the root creates a new one.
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
