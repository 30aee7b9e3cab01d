/*
 * Binds a title, a text field, buttons and a switch to one field of the reservation form.
 * setDetail() adapts the controls to the type of a new field, and showValue() then refreshes what
 * they show. In the other direction, typing goes to the field through textDidChange(), while the
 * smoking switch writes straight to the booked room. layoutSubviews() gives room to visible
 * controls alone, so showing or hiding one has to be followed by a request for layout.
 */
#include "UI/ReservationForm/Tablet/DetailFieldView.h"

#include "Core/Localization/RightToLeftText.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Controls/UIImageView.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Scrolling/Tables/TableCellIcon.h"
#include "Platform/Views/FocusNavigation.h"
#include "Platform/Views/UIAccessibility.h"
#include "Platform/Views/UIWindow.h"
#include "UI/DesignSystem/Bubbles/SpeechBubble.h"
#include "UI/DesignSystem/Controls/SwitchControl.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Images/CreditCardImages.h"
#include "UI/Payment/Controls/WhatsThisButton.h"
#include "UI/Presentation/Arrangement/FrameLayoutView.h"
#include "UI/ReservationForm/Fields/FieldKeyboard.h"
#include "UI/ReservationForm/Tablet/DetailPopover.h"

static bool hasSmokingRoom(const ResvanaDetailBase &detail)
{
    // A field without a booked room counts as non-smoking.
    return detail.bookedRoom() && detail.bookedRoom()->smokingPreference == SmokingPreference::Smoking;
}

DetailFieldView::DetailFieldView()
    : titleLabel_(styledLabel(resvanaBoldSmallerLight(), resvanaBrightBlueColor01())),
      textField_(std::make_shared<UITextField>()), cardImageView_(std::make_shared<UIImageView>()),
      disclosureView_(std::make_shared<TableCellIcon>(TableCellIcon::Kind::Disclosure)),
      infoButton_(std::make_shared<UIButton>(UIButtonType::DetailDisclosure)),
      whatsThisButton_(std::make_shared<WhatsThisButton>()), smokingSwitch_(std::make_shared<SwitchControl>())
{
    // There is no field yet. setDetail() shows the view once it has one.
    setHidden(true);
    titleLabel_->setMinimumScaleFactor(0.8);
    // The title isn't an element of its own. defaultAccessibilityLabel() passes it on when the
    // whole view is the element.
    titleLabel_->setIsAccessibilityElement(false);
    textField_->setFont(resvanaBubble());
    textField_->setTextAlignment(naturalTextAlignment());
    textField_->on(EditingChanged, guarded(this, [this] { textDidChange(); }));
    cardImageView_->setContentMode(UIViewContentMode::ScaleAspectFit);
    disclosureView_->setHidden(true);
    setUpButtons();
    const std::shared_ptr<UIView> views[] = {titleLabel_, textField_,       cardImageView_, disclosureView_,
                                             infoButton_, whatsThisButton_, smokingSwitch_};
    for (const auto &view : views)
        addSubview(view);
}

void DetailFieldView::setUpButtons()
{
    setAccessibilityText(*infoButton_, "whats_this");
    // Relies on showValue() to hide the button while the field has no block to call. The same
    // holds for the next button.
    infoButton_->onTap(guarded(this, [this] { detail_->infoBlock(); }));
    whatsThisButton_->onTap(guarded(this, [this] { detail_->whatsThisBlock(*whatsThisButton_); }));
    smokingSwitch_->setHidden(true);
    smokingSwitch_->setValueChangedHandler(guarded(this, [this](SwitchControl &control) {
        // Writes only if the switch and the room disagree. A preference other than Smoking already
        // counts as off, so a switch that is off leaves it as it is and doesn't turn it into
        // NonSmoking.
        if (detail_ && detail_->bookedRoom() && control.isOn() != hasSmokingRoom(*detail_))
            detail_->bookedRoom()->smokingPreference =
                control.isOn() ? SmokingPreference::Smoking : SmokingPreference::NonSmoking;
    }));
}

void DetailFieldView::setDetail(const std::shared_ptr<ResvanaDetailIPad> &detail)
{
    // The same field again skips the setup and just refreshes the value, so a text being edited
    // isn't interrupted.
    if (detail != detail_) {
        // Editing has to end before the swap. showValue() skips a text that is being edited, so
        // the old field's text would otherwise stay under the new field.
        if (textField_->isEditing())
            endEditing(true);
        detail_ = detail;
        setHidden(!detail);
        if (detail)
            setUpForDetail();
    }
    showValue();
}

void DetailFieldView::setUpForDetail()
{
    const ResvanaDetailType type = detail_->type();
    setTitle(detail_->isEditable() ? detail_->titleWithOptionalMark() : detail_->title());
    setAccessibilityIdentifier(detail_->fieldName());
    textField_->setAccessibilityIdentifier(detail_->fieldName());
    // Types without a keyboard leave the text field as a mere display. isElementByDefault() reads
    // this setting to decide whether the whole view is the accessible element.
    textField_->setUserInteractionEnabled(isKeyboardType(type));
    textField_->setIsAccessibilityElement(isKeyboardType(type));
    setUpKeyboardForType(*textField_, type);
    // Info and SecureZone already show their title as the value, so a title above it would say the
    // same twice. A stored card has its image beside the number instead.
    titleLabel_->setHidden(type == ResvanaDetailType::StoredCard || type == ResvanaDetailType::SecureZone
                           || type == ResvanaDetailType::Info);
    cardImageView_->setHidden(type != ResvanaDetailType::StoredCard);
}

void DetailFieldView::setTitle(const QString &title)
{
    titleLabel_->setText(title);
    textField_->setPlaceholder(title);
    smokingSwitch_->yesNoSwitch()->setAccessibilityLabel(title);
}

void DetailFieldView::setShowsDisclosureIndicator(bool shows)
{
    disclosureView_->setHidden(!shows);
    setNeedsLayout();
}

void DetailFieldView::setShowsSmokingSwitch(bool shows)
{
    smokingSwitch_->setHidden(!shows);
    // The switch takes the text field's place. The control as a whole is disabled meanwhile, so
    // the value is changed by the switch and not by the row.
    textField_->setHidden(shows);
    setEnabled(!shows);
    setNeedsLayout();
}

void DetailFieldView::showValue()
{
    if (!detail_)
        return;
    infoButton_->setHidden(!detail_->infoBlock);
    whatsThisButton_->setHidden(!detail_->whatsThisBlock);
    smokingSwitch_->setOn(hasSmokingRoom(*detail_));
    setNeedsLayout();
    // Buttons and switch are up to date by now. Text and colour wait until editing has ended, so
    // that a refresh doesn't replace what the user is typing.
    if (textField_->isEditing())
        return;
    textField_->setText(shownText());
    // An empty field isn't marked as wrong even if it has a validation message, so a form that is
    // still blank doesn't appear full of errors.
    const bool isWrong = !detail_->text().isEmpty() && detail_->validationMessage();
    textField_->setTextColor(isWrong ? resvanaRedColor() : resvanaNavyBlueColor());
    // setUpForDetail() has shown this view just for stored cards. A stay without a card gives an
    // empty one here.
    if (!cardImageView_->isHidden())
        cardImageView_->setImage(cardImage(orEmpty(detail_->stay()->creditCard)));
}

QString DetailFieldView::shownText() const
{
    switch (detail_->type()) {
    // The number comes from the stay's card, not from the field's own text, and is shown masked.
    case ResvanaDetailType::StoredCard: return orEmpty(detail_->stay()->creditCard).maskedNumber();
    case ResvanaDetailType::Info:
    case ResvanaDetailType::SecureZone: return detail_->title();
    default: return detail_->text();
    }
}

void DetailFieldView::textDidChange()
{
    detail_->setText(textField_->text());
    // The red colour and the bubble belonged to the text before this change. The new text isn't
    // judged here: showValue() does that when it runs outside editing.
    if (textField_->textColor() != resvanaNavyBlueColor())
        textField_->setTextColor(resvanaNavyBlueColor());
    errorBubble_ = nullptr;
}

void DetailFieldView::showError(const QString &message)
{
    textField_->setTextColor(resvanaRedColor());
    announceToAccessibility(message);
    // The colour and the announcement work without a window, but the bubble is placed in the
    // window's coordinates.
    if (!window())
        return;
    const SpeechBubbleStyle look{
        .backgroundColor = resvanaRedColor01(), .cornerRadius = 6, .pointLocation = 270, .showAnimationTime = 0.2};
    // Leaves 30 points of the row free, up to a width of 360. A row of 300 gives a bubble of 270,
    // and a row of 500 gives 360.
    errorBubble_ = std::make_shared<SpeechBubble>(std::min(bounds().width() - 30, 360.0), message, true, look);
    errorBubble_->showInView(*window(), nullptr, convertPointTo({bounds().center().x(), 8}, window()));
}

void DetailFieldView::layoutSubviews()
{
    constexpr double margin = 15, spacing = 10, titleHeight = 16, valueHeight = 24;
    const FrameLayout layout(*this, bounds().width(), FrameLayout::Purpose::Place);
    const double middle = bounds().height() / 2;
    double end = layout.width() - margin;
    // Packs the visible controls from the trailing edge inwards, in this order. In a width of 400,
    // end starts at 385. A first control 10 wide is placed at 375, and end moves to 365 for the
    // next one. What remains before end is for title and value.
    for (UIView *view : std::initializer_list<UIView *>{disclosureView_.get(), smokingSwitch_.get(), infoButton_.get(),
                                                        whatsThisButton_.get()}) {
        if (!view->isHidden())
            end = layout.placeCentered(*view, end - FrameLayout::fittingSize(*view).width(), middle).left() - spacing;
    }
    const QRectF image(margin, middle - 14, 44, 28);
    layout.place(*cardImageView_, image);
    // A visible image ends at 59, so the text starts at 69. Without it, the text starts at the
    // margin of 15.
    const double start = cardImageView_->isHidden() ? margin : image.right() + spacing;
    const double titleRoom = titleLabel_->isHidden() ? 0 : titleHeight,
                 valueRoom = textField_->isHidden() ? 0 : valueHeight;
    // A hidden line takes no room, so the other one is centred alone. At a height of 60, title and
    // value start at 10 and 26, while a value without a title starts at 18. Rounding keeps the
    // text on whole points.
    const double top = std::round(middle - (titleRoom + valueRoom) / 2);
    layout.place(*titleLabel_, {start, top, end - start, titleHeight});
    layout.place(*textField_, {start, top + titleRoom, end - start, valueHeight});
}

// Otherwise its text field or its switch is the element.
bool DetailFieldView::isElementByDefault() const
{
    return !textField_->isUserInteractionEnabled() && smokingSwitch_->isHidden();
}

QString DetailFieldView::defaultAccessibilityLabel() const
{
    return isElementByDefault() ? titleLabel_->text() : QString();
}

unsigned DetailFieldView::defaultAccessibilityTraits() const
{
    // Without a field, or for types that only inform, the view is read as plain text. Other types
    // are buttons, and those that DetailPopover can edit are also marked as picker rows.
    if (!detail_ || detail_->type() == ResvanaDetailType::Info || detail_->type() == ResvanaDetailType::SecureZone)
        return TraitStaticText;
    return TraitButton | (DetailPopover::editsType(detail_->type()) ? TraitPickerRow : TraitNone);
}
