#pragma once

#include "Platform/Foundation/NotificationCenter.h"

#include <concepts>
#include <initializer_list>
#include <vector>

// Observations that end together, such as those of a screen:
//
//     changes_.on({RZLanguageChange, RZCurrencyUniChange}, [this] { reload(); });
//     changes_.on(UserProfileChangedNotification, [this](const Notification &change) { ... });
//     changes_ += Calendar::observeToday([this] { checkStay(); });
class Subscriptions
{
public:
    // A callback with or without the notification.
    class Reaction
    {
    public:
        template <std::invocable Callback>
        Reaction(Callback callback) : callback_([callback](const Notification &) { callback(); })
        {
        }
        template <std::invocable<const Notification &> Callback>
        Reaction(Callback callback) : callback_(std::move(callback))
        {
        }

    private:
        friend Subscriptions;
        NotificationCenter::Callback callback_;
    };

    void on(const QString &name, Reaction reaction) { on(name, nullptr, std::move(reaction)); }
    void on(const QString &name, const Object *sender, Reaction reaction)
    {
        *this += NotificationCenter::observe(name, sender, std::move(reaction.callback_));
    }
    void on(std::initializer_list<QString> names, const Reaction &reaction)
    {
        for (const QString &name : names)
            on(name, reaction);
    }
    // Names are constants, as in NotificationCenter.
    template <class... Arguments>
    void on(const char *, Arguments...) = delete;

    void operator+=(Subscription subscription) { subscriptions_.push_back(std::move(subscription)); }
    void clear() { subscriptions_.clear(); }

private:
    std::vector<Subscription> subscriptions_;
};
