/*
 * Composes a feedback mail and opens it in the mail composer. The subject carries the confirmation
 * number if there is one, and the body ends with the details gathered by
 * applicationAndDeviceDetails().
 */
#include "UI/Feedback/AppFeedbackHelper.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Support/ApplicationServices.h"
#include "Core/Support/Identity/RequestIdentity.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Storage/Bundle.h"
#include "Platform/Views/UIScreen.h"
#include "UI/Presentation/Web/EmailLink.h"
#include "UI/Presentation/Web/MailComposer.h"

#include <QLocale>

// Puts each detail on a line of its own. The build and the reference are added at the end, and
// just when they are known, so no label stands without a value.
static QString applicationAndDeviceDetails()
{
    const UIScreen &screen = UIScreen::main();
    QStringList lines = {
        "App Version: " + appVersionWithDevice(),
        "OS Version: " + systemVersion(),
        "Device: " + hardwareMachineName(),
        "Date: " + Calendar::now().toString("yyyy-MM-dd HH:mm:ss +0000"),
        "Device Locale: " + QLocale::system().name(),
        "App Locale: " + ResvanaI18N::currentLanguageCode().code(),
        QString("Screen Size: {{0, 0}, {%1, %2}}").arg(screen.bounds().width()).arg(screen.bounds().height()),
        "Screen Scale: " + QString::number(screen.scale(), 'f', 1),
    };
    if (const QString build = Bundle::main()->buildNumber(); !build.isEmpty())
        lines << "Build: " + build;
    if (const QString device = ApplicationServices::shared().deviceID(); !device.isEmpty())
        lines << "Ref: " + device.left(10);
    return lines.join('\n') + '\n';
}

void AppFeedbackHelper::showAppFeedbackMailComposer(const QString &resvanaID)
{
    QString subject = translatedStringForTag("pb_tell_us_what_you_think");
    if (!resvanaID.isEmpty())
        subject += " - Resvana Confirmation " + resvanaID;
    // The empty lines come first, to leave the user room to write above the dashes and the request
    // not to delete what follows.
    const QString body = "\n\n\n\n------------------\n\n" + translatedStringForTag("app_footer_do_not_delete")
        + "\n\n\n" + applicationAndDeviceDetails();
    showMailComposer(emailLink(Bundle::main()->info().value("FeedbackMailbox").toString(), subject, body));
}
