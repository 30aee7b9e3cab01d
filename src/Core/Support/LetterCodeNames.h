#pragma once

#include <QString>

#include <memory>

// What codes are called in the application's language. The reference data and the translations know; they are plugged
// in at start.
class LetterCodeNames
{
public:
    virtual ~LetterCodeNames() = default;
    virtual QString countryName(const QString &code) const = 0;
    virtual QString countryCode(const QString &name) const = 0;
    // The tag itself when it has no translation.
    virtual QString translation(const QString &tag) const = 0;

    static void plugIn(std::shared_ptr<const LetterCodeNames> names);
    // Before that, codes are called by themselves.
    static const LetterCodeNames &shared();
};
