/*
 * Starts a phone call, or shows the number with an offer to copy it if the device can't call or
 * the call URL doesn't open. The number is reduced to what can be dialled just for the URL; the
 * message and the copy use it as given.
 */
#include "UI/Navigation/PhoneCalls.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Foundation/Device.h"
#include "Platform/URLLoading/NetworkMonitor.h"
#include "Platform/Views/UIApplication.h"
#include "Platform/Views/URLOpener.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"

#include <QRegularExpression>
#include <QUrl>

bool hasPhoneCapability()
{
    if (Device::isTablet() || !UIApplication::shared().canOpenURL(QUrl("tel:")))
        return false;
    const QString network = NetworkMonitor::state().mobileNetworkCode;
    const bool hasCard = !network.isEmpty() && network != "65535";
    // The variant is asked for whether or not there is a card, but not on devices ruled out above.
    // In variant 0 the card doesn't matter.
    return trackVariant("ios_check_for_no_sim_card") == 0 || hasCard;
}

// "0031 (0)20 123 4567" is dialled from abroad as +31201234567. The zero of "(02) 5550 1100" is dialled.
static QString dialled(QString number)
{
    static const QRegularExpression zeroInBrackets("(?<=[0-9])[^0-9]*\\( *0"), undialled("[^0-9+]"),
        innerPlus("(?!^)\\+");
    // The order counts: the bracketed zero is found by its bracket, which the second step removes.
    // Inner plus signs go last, so that the one in "(+31) 20" is at the start by then and stays.
    // "0031 (0)20" becomes "0031)20", then "003120", then "+3120".
    number.remove(zeroInBrackets).remove(undialled).remove(innerPlus);
    return number.startsWith("00") ? '+' + number.mid(2) : number;
}

static void showNumberToCall(const QString &number)
{
    // Isolated, so that right-to-left text keeps the order of the digit groups.
    const QString shown = u'\u2066' + QString(number).replace(u' ', QChar::Nbsp) + u'\u2069';
    showMessageOfferingCopy(translatedStringForTag("no_calls_message", shown), translatedStringForTag("no_calls_title"),
                            translatedStringForTag("copy_phone_number"), number);
}

void callPhone(const QString &number, const std::function<void()> &called)
{
    if (!hasPhoneCapability())
        return showNumberToCall(number);
    QUrl call;
    // "telprompt:" asks for confirmation before dialling.
    call.setScheme(UIApplication::shared().canOpenURL(QUrl("telprompt:")) ? "telprompt" : "tel");
    call.setPath(dialled(number));
    // Captured by value, since the answer may come after this function has returned. The goal is
    // tracked only if the URL opened, and `called` may be empty.
    openURL(call, [number, called](bool isOpened) {
        if (!isOpened)
            return showNumberToCall(number);
        trackPredefinedGoal("called_property_from_app");
        if (called)
            called();
    });
}
