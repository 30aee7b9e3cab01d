#pragma once

#include "Core/DataModel/Profile/RZUserProfile.h"

#include <span>

// A profile value that the user can change, and how it is sent to the server.
struct EditableProperty
{
    std::string_view key;
    QString argument;
    QString businessToolArgument; // replaces `argument` for users of the company travel tool, unless empty
    // Two values are equal if they are sent alike.
    std::function<QString(const RZUserProfile &)> encode;
    std::function<void(const RZUserProfile &from, RZUserProfile &to)> copy;

    static std::span<const EditableProperty> all();

    const QString &argumentFor(const RZUserProfile &profile) const;
    bool differs(const RZUserProfile &a, const RZUserProfile &b) const { return encode(a) != encode(b); }
};
