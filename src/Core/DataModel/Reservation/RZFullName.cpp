#include "Core/DataModel/Reservation/RZFullName.h"

#include "Core/Localization/ResvanaI18N.h"

bool RZFullName::showLastNameFirst()
{
    return ResvanaI18N::currentLanguageCode().isFamilyNameFirst();
}

QString RZFullName::fullNameWithFirstName(const QString &firstName, const QString &lastName)
{
    QStringList names = showLastNameFirst() ? QStringList{lastName, firstName} : QStringList{firstName, lastName};
    names.removeAll(QString());
    return names.join(' ');
}
