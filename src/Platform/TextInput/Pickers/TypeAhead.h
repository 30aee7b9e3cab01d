#pragma once

#include "Platform/Foundation/Subscription.h"

#include <QString>

class QKeyEvent;

// Collects the characters with which the user finds a row of a list. A pause starts a new search.
class TypeAhead
{
public:
    // Returns false for a key that types no character.
    bool append(const QKeyEvent &event);
    bool matches(const QString &name) const { return name.startsWith(typed_, Qt::CaseInsensitive); }

private:
    QString typed_;
    Subscription pause_;
};
