/*
 * Adds translation to the message row, offered by the button beside the bubble and by the
 * long-press menu. Both lead to translate(), which starts the spinner before it hands the message
 * to the delegate. The spinner runs until setRow() brings a different text, the cell is reused or
 * stopLoading() is called. The menu needs only canTranslate(), while the button also requires a
 * message from the other side in another language.
 */
#include "iPhoneUI/ViewControllers/Messaging/Views/Cells/P2GPlainTextMessageViewCell.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Support/ApplicationServices.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Controls/UIActivityIndicatorView.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Foundation/PluggedIn.h"
#include "Platform/TextInput/Editing/UIMenuController.h"
#include "Platform/Views/FocusNavigation.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "iPhoneUI/ViewControllers/Messaging/Views/Cells/P2GLinkLabel.h"
#include "iPhoneUI/ViewControllers/Messaging/Views/Cells/P2GMessageText.h"

static constexpr char translationExperiment[] = "p2g_add_google_translate_button";

// The order matters: the experiment is consulted only for a message with text and no translation
// yet, and before the country is checked.
bool P2GPlainTextMessageViewCell::canTranslate(const P2GMessage &message)
{
    return isPlainOrGuestRequestMessageType(message.type) && !message.text.isEmpty() && message.translated.isEmpty()
        && trackVariant(translationExperiment) == 1
        && !ApplicationServices::shared().operatorCountryCode().isMainlandChina();
}

// A text in "en" needs no translation for a user of "en-us", but one in "zh-tw" does for a user of "zh".
static bool isInAnotherLanguage(const P2GMessage &message)
{
    // For the code "pt-br", texts in "pt-br" and "pt" count as the user's language, but one in
    // "pt-pt" doesn't. A text of unknown language isn't treated as foreign, so it gets no button.
    const QString language = message.language.toLower(), code = ResvanaI18N::currentLanguageCode().code().toLower();
    return !language.isEmpty() && language != code && language != code.section('-', 0, 0);
}

P2GPlainTextMessageViewCell::P2GPlainTextMessageViewCell(UITableViewCellStyle style, const QString &reuseIdentifier)
    : P2GMessageBaseTableViewCell(style, reuseIdentifier), loader_(std::make_shared<UIActivityIndicatorView>())
{
    // The base class has turned link detection off; every variant except 0 turns it on.
    messageLabel()->setDetectsLinks(trackVariant("ios_p2g_parse_message_links") != 0);
    contentView()->addSubview(loader_);
}

void P2GPlainTextMessageViewCell::setRow(const P2GMessageRow &row)
{
    // Read before the base class replaces the text. A row that changes only in its status, for
    // example, leaves the text equal and the spinner running, while an added translation changes
    // it and stops the spinner.
    const AttributedString before = messageLabel()->attributedText();
    P2GMessageBaseTableViewCell::setRow(row);
    loader_->setColor(row.isViewersMessage() ? Qt::white : resvanaBrightBlueColor());
    if (messageLabel()->attributedText() != before)
        stopLoading();
}

void P2GPlainTextMessageViewCell::prepareForReuse()
{
    P2GMessageBaseTableViewCell::prepareForReuse();
    stopLoading();
}

void P2GPlainTextMessageViewCell::layoutSubviews()
{
    P2GMessageBaseTableViewCell::layoutSubviews();
    loader_->sizeToFit();
    // The label sits inside the bubble and the spinner in the content view, so the centre is
    // converted. The base class must have placed the label first.
    loader_->setCenter(messageLabel()->convertPointTo(messageLabel()->bounds().center(), contentView().get()));
}

// Translation

void P2GPlainTextMessageViewCell::configureActionButton(UIButton &button)
{
    const P2GMessage &message = *row().message;
    // The experiment counts all users who see a message, so it comes first.
    const bool offersTranslation = canTranslate(message) && !row().isViewersMessage() && isInAnotherLanguage(message);
    button.setHidden(!offersTranslation);
    if (!offersTranslation)
        return;
    button.setImage(UIImage::named("translate-icon", {22, 22}));
    button.setAccessibilityLabel(translatedStringForTag("ext_p2g_message_translate"));
    button.onTap([this, &button] {
        // The translation takes the button's place, so the focus moves back to the message.
        if (auto &focus = PluggedIn<FocusNavigation>::get(); focus.focusedView() == &button)
            focus.moveOnFrom(button, true);
        translate("Cell Button", 2);
    });
}

// The user's own messages and those in the user's language get the item too.
std::vector<UIMenuItem> P2GPlainTextMessageViewCell::menuItems()
{
    if (!canTranslate(*row().message))
        return {};
    return {
        {translatedStringForTag("ext_p2g_message_translate"), guarded(this, [this] { translate("Long press", 3); })}};
}

void P2GPlainTextMessageViewCell::translate(const QString &action, int goal)
{
    // Without a delegate, nobody would end the loading, so it doesn't start. A running spinner
    // means that a request is already under way, and a second tap is ignored.
    if (!translationDelegate_ || loader_->isAnimating())
        return;
    // Started before the delegate is called, so that a delegate that answers at once can still
    // stop it.
    startLoading();
    EventLog::skrell("p2g_translate_tapped", {{"action", action}});
    trackCustomGoal(goal, translationExperiment);
    translationDelegate_->messageCellTranslateMessage(*this, row().message);
}

void P2GPlainTextMessageViewCell::startLoading()
{
    loader_->startAnimating();
    messageLabel()->setAlpha(0.4);
}

// Also called when nothing is loading, as on every reuse; it then just confirms the normal state.
void P2GPlainTextMessageViewCell::stopLoading()
{
    loader_->stopAnimating();
    messageLabel()->setAlpha(1);
}
