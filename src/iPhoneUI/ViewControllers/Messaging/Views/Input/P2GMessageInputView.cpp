/*
 * Lays out a growing text field with a send button and a note below it, and passes the guest's
 * typing and sending on to a weak delegate. Typing arrives through textViewDidChange and text set
 * by code through setEnteredText; both end in textChanged, which refreshes the button, the
 * placeholder and the height. Measuring and layoutSubviews use the same margins, button width and
 * banner height, so a change to one must be matched in the other. The delegate may be gone, so it
 * is tested before each call.
 */
#include "iPhoneUI/ViewControllers/Messaging/Views/Input/P2GMessageInputView.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Support/IconGlyph.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Gestures/UITapGestureRecognizer.h"
#include "Platform/Views/UIScreen.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Presentation/Arrangement/FrameLayoutView.h"
#include "UI/ViewUtilities/LayerEffects.h"
#include "iPhoneUI/ViewControllers/Messaging/Views/Input/P2GMessageInputBannerView.h"
#include "iPhoneUI/ViewControllers/Messaging/Views/Input/P2GTextView.h"

static constexpr double fieldMargin = 6, fieldBottomMargin = 3;
static constexpr UIEdgeInsets fieldInset{.top = 6, .bottom = 6};

// Variant 1 of the experiment gives the system's subheadline font, and any other value the design
// system's light subtitle.
static UIFont inputFont()
{
    return trackVariant("ios_p2g_increase_fontsize_input_field") == 1
        ? UIFont::preferredFont(UIFontTextStyle::Subheadline)
        : resvanaSubtitleLight();
}

// The maximum comes first in the parameters, although the members are declared the other way
// round. It must not be less than the minimum, because std::clamp has undefined behaviour for
// reversed bounds.
P2GMessageInputView::P2GMessageInputView(double maximumHeight, double minimumHeight)
    : minimumHeight_(minimumHeight), maximumHeight_(maximumHeight), userInputTextView_(std::make_shared<P2GTextView>()),
      placeholderLabel_(std::make_shared<UILabel>()), sendButton_(std::make_shared<UIButton>()),
      bannerView_(std::make_shared<P2GMessageInputBannerView>(
          AttributedString(IconGlyph::warning, {.font = resvanaFontWithSize(10), .color = resvanaRedColor()}),
          "p2g_ios_write_in_en_or_property_lang"_tag))
{
    setBackgroundColor(resvanaGrayColor04());
    setClipsToBounds(true);

    userInputTextView_->setFont(inputFont());
    userInputTextView_->setTextColor(resvanaGrayColor01());
    userInputTextView_->setTextContainerInset(fieldInset);
    setAccessibilityText(*userInputTextView_, "type_message_here");
    userInputTextView_->setDelegate(this);
    // Dividing by the screen's scale makes the border one pixel wide, for example half a point at
    // scale 2.
    drawRoundedBounds(*userInputTextView_, 4, 1 / UIScreen::main().scale(), resvanaGrayColor02());
    placeholderLabel_->setFont(userInputTextView_->font());
    placeholderLabel_->setTextColor(resvanaGrayColor02());
    placeholderLabel_->setIsAccessibilityElement(false);

    sendButton_->titleLabel()->setFont(resvanaSubtitle());
    sendButton_->setContentEdgeInsets({6, 6, 3, 6});
    showTranslation(*sendButton_, "p2g_ios_ui_send_button");
    sendButton_->setTitleColor(resvanaBrightBlueColor());
    sendButton_->setTitleColor(resvanaBrightBlueColor01(), StateHighlighted);
    sendButton_->setTitleColor(resvanaGrayColor02(), StateDisabled);
    // The button is held by this view, so the closure captures only the plain pointer. A shared
    // pointer to the view would make the two keep each other alive.
    sendButton_->onTap([this] { sendMessageAction(); });

    // The order matters: the placeholder is added after the text view and so is drawn above it.
    const std::shared_ptr<UIView> parts[] = {userInputTextView_, placeholderLabel_, sendButton_, bannerView_};
    for (const auto &part : parts)
        addSubview(part);
    // A tap beside the field also begins editing. The button takes its own taps.
    const auto tap = std::make_shared<UITapGestureRecognizer>([this] { makeTextViewBecomeFirstResponder(); });
    // Recognizing the tap must not cancel the touch for the views beneath, which still need it,
    // for example to place the cursor.
    tap->setCancelsTouchesInView(false);
    addGestureRecognizer(tap);
    // Sets the starting state: with no text, the button is disabled and the placeholder visible.
    textChanged();
}

// Text

QString P2GMessageInputView::enteredText() const
{
    return userInputTextView_->text().trimmed();
}

void P2GMessageInputView::setAttributedPlaceholderString(const AttributedString &placeholder)
{
    placeholderLabel_->setAttributedText(placeholder);
    // The placeholder isn't measured in calculatedPreferredHeight, so a new one needs a layout
    // pass but no new intrinsic size.
    setNeedsLayout();
}

// The button goes by the trimmed text and the placeholder by the raw text. After typing two
// spaces, the placeholder is gone but the button is still disabled.
void P2GMessageInputView::textChanged()
{
    sendButton_->setEnabled(!enteredText().isEmpty());
    placeholderLabel_->setHidden(userInputTextView_->hasText());
    invalidateIntrinsicContentSize();
    setNeedsLayout();
}

// Calls textChanged directly and not textViewDidChange, which would also notify the delegate.
void P2GMessageInputView::setEnteredText(const QString &text)
{
    userInputTextView_->setText(text);
    userInputTextView_->setFont(inputFont());
    textChanged();
}

void P2GMessageInputView::sendMessageAction()
{
    const QString text = enteredText();
    if (text.isEmpty())
        return;
    // The text was copied before the field is cleared, and the delegate is called last. A delegate
    // that puts new text in the field therefore doesn't have it wiped here.
    setEnteredText({});
    if (delegate_)
        delegate_->messageInputViewDidFinishInputText(*this, text);
}

void P2GMessageInputView::textViewDidChange(UITextView &)
{
    textChanged();
    if (delegate_)
        delegate_->messageInputViewTextViewDidChange(*this);
}

// Keyboard

bool P2GMessageInputView::textViewIsFirstResponder() const
{
    return userInputTextView_->isFirstResponder();
}

void P2GMessageInputView::makeTextViewBecomeFirstResponder()
{
    userInputTextView_->becomeFirstResponder();
}

void P2GMessageInputView::makeTextViewResignFirstResponder()
{
    userInputTextView_->resignFirstResponder();
}

void P2GMessageInputView::setTextViewInputViewController(std::shared_ptr<UIInputViewController> controller)
{
    userInputTextView_->setInputViewController(std::move(controller));
}

void P2GMessageInputView::toggleKeyboardMode()
{
    if (delegate_)
        delegate_->messageInputViewDidTapKeyboardModeButton(*this);
}

// Never refuses. The question is used as a notice to the delegate, which runs before the field
// becomes first responder.
bool P2GMessageInputView::textViewShouldBeginEditing(UITextView &)
{
    if (delegate_)
        delegate_->messageInputViewTextViewWillBecomeFirstResponder(*this);
    return true;
}

bool P2GMessageInputView::textViewShouldEndEditing(UITextView &)
{
    if (delegate_)
        delegate_->messageInputViewTextViewWillResignFirstResponder(*this);
    return true;
}

// While requests hide the field, Return and Space are meant for them. Letters begin a message.
bool P2GMessageInputView::textViewShouldChangeTextInRange(UITextView &view, const TextRange &, const QString &typed)
{
    // Only a lone newline or space is refused, and only while a view controller replaces the
    // keyboard. Typing "a" passes, as does longer text that merely contains a space.
    return !view.inputViewController() || (typed != "\n" && typed != " ");
}

// Layout

void P2GMessageInputView::textSizeDidChange()
{
    invalidateIntrinsicContentSize();
}

// Asks for the lowest height at exactly this width, rounded up to whole points.
double P2GMessageInputView::bannerHeight(double width) const
{
    return std::ceil(bannerView_->systemLayoutSizeFitting({width, 0}, UILayoutPriorityRequired).height());
}

// The button is at least 44 points wide, and a longer translation widens it at the field's
// expense: a title needing 38 gives 44, one needing 57 gives 57.
double P2GMessageInputView::sendButtonWidth() const
{
    return std::max(44.0, FrameLayout::fittingSize(*sendButton_).width());
}

double P2GMessageInputView::calculatedPreferredHeight(double width) const
{
    // Before the first layout the width may be 0, which would give 0 - 6 - 44 = -50. The lower
    // bound of 1 keeps the text view from being measured with a negative width.
    const double fieldWidth = std::max(1.0, width - fieldMargin - sendButtonWidth());
    const double field = userInputTextView_->sizeThatFits({fieldWidth, 0}).height();
    // With a field of 30.5 and a banner of 15, this is ceil(6 + 30.5 + 3) + 15 = 55. Limits of 44
    // and 120 leave that as it is, while a field of 200 would be held at 120 and has to scroll.
    const double height = std::ceil(fieldMargin + field + fieldBottomMargin) + bannerHeight(width);
    return std::clamp(height, minimumHeight_, maximumHeight_);
}

// Depends on the current width, so the result is only right once the view has been given its
// bounds. Callers that know the width beforehand can use intrinsicHeightForWidth.
QSizeF P2GMessageInputView::intrinsicContentSize() const
{
    return {noIntrinsicMetric, calculatedPreferredHeight(bounds().width())};
}

std::optional<double> P2GMessageInputView::intrinsicHeightForWidth(double width) const
{
    return calculatedPreferredHeight(width);
}

QSizeF P2GMessageInputView::sizeThatFits(const QSizeF &size) const
{
    return {size.width(), calculatedPreferredHeight(size.width())};
}

void P2GMessageInputView::layoutSubviews()
{
    UIView::layoutSubviews();
    // The banner keeps its full height at the bottom, and the field gets what is left. At a height
    // of 120 with a banner of 15, the content has 105 and the field 105 - 6 - 3 = 96.
    const double width = bounds().width(), banner = bannerHeight(width), contentHeight = bounds().height() - banner;
    // The height is bounded by the minimum height, so that the button stays at the lower end
    // beside the last lines while the field grows upwards.
    const double buttonWidth = sendButtonWidth(), buttonHeight = std::min(minimumHeight_ - 1, contentHeight);
    const FrameLayout layout(*this, width, FrameLayout::Purpose::Place);
    const QRectF field(fieldMargin, fieldMargin, width - fieldMargin - buttonWidth,
                       contentHeight - fieldMargin - fieldBottomMargin);
    layout.place(*userInputTextView_, field);
    // The text view indents its lines by this padding, so the placeholder needs the same inset to
    // begin where typed text does.
    layout.place(*placeholderLabel_, inset(field, userInputTextView_->lineFragmentPadding(), 0));
    layout.place(*sendButton_, {width - buttonWidth, contentHeight - buttonHeight, buttonWidth, buttonHeight});
    layout.place(*bannerView_, {0, contentHeight, width, banner});
}
