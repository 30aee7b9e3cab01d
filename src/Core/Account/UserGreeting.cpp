/*
 * Picks one of two translated texts by whether the signed-in profile has a full name, and puts
 * that name in for {user_name}.
 */
#include "Core/Account/UserGreeting.h"

#include "Core/Account/SignedInProfile.h"
#include "Core/Localization/TranslatedStrings.h"

QString greetingOfUser()
{
    const QString name = signedInProfile().fullName();
    return name.isEmpty() ? translatedStringForTag("ios_profile_profile_header_title_generic")
                          : translatedStringForTag("ios_destination_os_hello").replace("{user_name}", name);
}
