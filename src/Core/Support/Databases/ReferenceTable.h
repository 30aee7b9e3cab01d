#pragma once

#include "Core/Localization/ResvanaI18N.h"
#include "Platform/Foundation/ApplicationNotifications.h"
#include "Platform/Foundation/NotificationCenter.h"

#include <mutex>

// A reference table cached in the user's accepted languages. Loaded on first use, and again after a language change or
// memory warning. Thread-safe; returned data stay valid across reloads.
template <class T>
class ReferenceTable
{
public:
    // Returns null on failure; the next access retries.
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
