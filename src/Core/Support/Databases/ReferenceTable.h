#pragma once

#include "Core/Localization/ResvanaI18N.h"
#include "Platform/Foundation/ApplicationNotifications.h"
#include "Platform/Foundation/NotificationCenter.h"

#include <mutex>

// Reference data read whole, in the languages that the user accepts. It is read on first use, and again when those
// languages have changed or memory was short. From any thread; who holds the data goes on with them.
template <class T>
class ReferenceTable
{
public:
    // Gives null when the data can't be read: the next use tries again.
    using Read = std::function<std::shared_ptr<const T>()>;

    explicit ReferenceTable(Read read)
        : read_(std::move(read)),
          emptying_(NotificationCenter::observe(UIApplicationDidReceiveMemoryWarningNotification,
                                                [this](const Notification &) { empty(); }))
    {
    }

    std::shared_ptr<const T> get() const
    {
        static const auto nothing = std::make_shared<const T>();
        const QStringList languages = ResvanaI18N::instance()->prioritizedAcceptableListOfLanguageCodes();
        std::lock_guard guard(mutex_);
        if (!table_ || languages != languages_) {
            table_ = read_();
            languages_ = languages;
        }
        return table_ ? table_ : nothing;
    }

    void empty()
    {
        std::lock_guard guard(mutex_);
        table_ = nullptr;
    }

private:
    const Read read_;
    mutable std::mutex mutex_;
    mutable std::shared_ptr<const T> table_;
    mutable QStringList languages_;
    Subscription emptying_;
};
