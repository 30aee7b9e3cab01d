#pragma once

#include <QString>

#include <memory>

// Localized names for codes. The implementation, based on reference data and translations, is plugged in at launch.
class LetterCodeNames
{
public:
    virtual ~LetterCodeNames() = default;
    virtual QString countryName(const QString &code) const = 0;
    virtual QString countryCode(const QString &name) const = 0;
    // The tag itself when it has no translation.
    virtual QString translation(const QString &tag) const = 0;

    static void plugIn(std::shared_ptr<const LetterCodeNames> names);
    // The default returns each code as its name.
    static const LetterCodeNames &shared();
};
