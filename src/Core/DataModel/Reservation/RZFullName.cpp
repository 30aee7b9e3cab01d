/*
 * Orders first and last name by the current language, which is asked on each call, so a change of
 * language shows in the next name built.
 */
#include "Core/DataModel/Reservation/RZFullName.h"

#include "Core/Localization/ResvanaI18N.h"
#include "FoundationExtensions/StringUtilities.h"

bool RZFullName::showLastNameFirst()
{
    return ResvanaI18N::currentLanguageCode().isFamilyNameFirst();
}

QString RZFullName::fullNameWithFirstName(const QString &firstName, const QString &lastName)
{
    return joinedNonEmpty(showLastNameFirst() ? QStringList{lastName, firstName} : QStringList{firstName, lastName},
                          " ");
}
