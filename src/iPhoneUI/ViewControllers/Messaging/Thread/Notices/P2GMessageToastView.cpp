/*
 * Shows short texts in a notice that slides in from the top edge: one that stays until it is
 * ended, one that leaves by itself, and errors in red. Each call packs its text and colour into a
 * closure from showing(), which the base class runs only once no slide is under way, so a moving
 * text isn't overwritten. hasLastingMessage_ records whether the current text is one that
 * endMessage() has to remove.
 */
#include "iPhoneUI/ViewControllers/Messaging/Thread/Notices/P2GMessageToastView.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Support/Errors/ResvanaError.h"
#include "Platform/Views/Arrangement.h"
#include "Platform/Views/UIAccessibility.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

P2GMessageToastView::P2GMessageToastView()
    : SlidingNotice(32), messageLabel_(styledLabel(resvanaSubtitleLight(), Qt::white, 0))
{
    setBackgroundColor(resvanaGrayColor());
    messageLabel_->setTextAlignment(TextAlignment::Center);
    addFillingSubview(*this, messageLabel_, {6, 12, 6, 12});
}

std::function<void()> P2GMessageToastView::showing(const QString &message, const QColor &background)
{
    return [=, this] {
        messageLabel_->setText(message);
        // While messages load, a screen reader still begins with the screen's title.
        messageLabel_->setAccessibilityTraits(hasLastingMessage_ ? TraitUpdatesFrequently : TraitStaticText);
        setBackgroundColor(background);
        announceToAccessibility(message);
    };
}

void P2GMessageToastView::animateInWithMessage(const QString &message, const QColor &background)
{
    hasLastingMessage_ = true;
    animateIn(showing(message, background));
}

void P2GMessageToastView::endMessage()
{
    // After showError() the flag is already false, so the end of loading doesn't cut the error
    // short.
    if (std::exchange(hasLastingMessage_, false))
        animateOut();
}

void P2GMessageToastView::animateInAndOutWithMessage(const QString &message, const QColor &background)
{
    constexpr double readingTime = 2;
    hasLastingMessage_ = false;
    animateInAndOut(showing(message, background), readingTime);
}

void P2GMessageToastView::showError(const Error &error, const QString &message)
{
    animateInAndOutWithMessage(
        isNotConnectedToNetworkError(error) ? translatedStringForTag("ios_no_internet_message_title") : message,
        resvanaRedColor());
}
