#pragma once

#include <QString>

// Names in the order in which the application's language writes them.
class RZFullName
{
public:
    static bool showLastNameFirst();
    static QString fullNameWithFirstName(const QString &firstName, const QString &lastName);
};
