#pragma once

#include "Platform/Foundation/Subscription.h"

#include <QString>

// Owns one loading sheet: destroying or reassigning the token hides that sheet and no other.
class [[nodiscard]] LoadingToken
{
public:
    LoadingToken() = default;
    LoadingToken(std::function<void()> hide, std::function<void(const QString &)> setMessage)
        : shown_(std::move(hide)), setMessage_(std::move(setMessage))
    {
    }

    void hide() { shown_.end(); }
    // Does nothing after hide().
    void setMessage(const QString &message) const
    {
        if (shown_)
            setMessage_(message);
    }

private:
    Subscription shown_;
    std::function<void(const QString &)> setMessage_;
};
