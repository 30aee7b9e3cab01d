/*
 * Lays out the search box as a column: destination, the two dates side by side, the guests with
 * their stepper buttons, and the search button. Plain views are wrapped in a TapArea to make them
 * tappable. Taps on any of these controls go through onTap to the matching delegate method. The
 * box changes no dates or guest counts itself; the delegate has to do that and set the new texts.
 */
#include "iPhoneUI/ViewControllers/Search/Parts/SearchboxView.h"

#include "Core/Support/IconGlyph.h"
#include "Platform/Scrolling/CellContents.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Buttons/CustomButton.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/Labels/BigDateView.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Presentation/Forms/RZStepperButton.h"

static constexpr double rowHeight = 44;
// The width is only a starting value, since the row stretches the dates, but TapArea keeps the
// height of 77.
static constexpr QRectF dateFrame(0, 0, 100, 77);

namespace {

// Its subviews are highlighted together.
class TapArea : public UIControl
{
public:
    // The content needs its final height before it is passed in, because the area copies the frame
    // and fixes that height: 44 for the destination row, 77 for a date.
    explicit TapArea(const std::shared_ptr<UIView> &content) : UIControl(content->frame())
    {
        // Otherwise the content could receive the touches instead of this control.
        content->setUserInteractionEnabled(false);
        // The content follows the area when the layout makes it wider.
        content->setAutoresizingMask(FlexibleSize);
        addSubview(content);
        activate({height() == content->frame().height()});
    }

protected:
    // Reads out the texts inside, so the label stays right when the caller changes them.
    QString defaultAccessibilityLabel() const override { return accessibilityTextOfContents(*this); }
    unsigned defaultAccessibilityTraits() const override { return TraitButton; }
};

} // namespace

static std::shared_ptr<UIView> destinationRow(const std::shared_ptr<UILabel> &destination)
{
    const auto icon = labelWithCustomFont(resvanaFontWithSize(16), IconGlyph::search, Qt::gray);
    icon->setTextAlignment(TextAlignment::Center);
    // With the icon's width fixed, the destination gets the rest of the row.
    activate({icon->width() == 36});
    destination->setFont(resvanaBubble());
    destination->setTextColor(resvanaNavyBlueColor());
    destination->setMinimumScaleFactor(0.7);
    const auto row = rowOf({icon, destination});
    // Sets the height that TapArea takes over. The width of 100 is stretched later.
    row->setFrame({0, 0, 100, rowHeight});
    return row;
}

SearchboxView::SearchboxView()
    : lblDestination_(std::make_shared<UILabel>()), checkin_(std::make_shared<BigDateView>(dateFrame)),
      checkout_(std::make_shared<BigDateView>(dateFrame)), lblNumberOfGuests_(std::make_shared<UILabel>()),
      lblGuestsPerRoom_(std::make_shared<UILabel>()), btnSearch_(std::make_shared<CustomButton>())
{
    // The members stay the inner views, so callers can set texts without knowing about the tap
    // areas around them.
    const auto destination = std::make_shared<TapArea>(destinationRow(lblDestination_));
    const auto checkin = std::make_shared<TapArea>(checkin_), checkout = std::make_shared<TapArea>(checkout_);
    onTap(*destination, &SearchboxViewDelegate::searchBoxDidSelectBtnDestination);
    onTap(*checkin, &SearchboxViewDelegate::searchBoxDidSelectBtnCheckin);
    onTap(*checkout, &SearchboxViewDelegate::searchBoxDidSelectBtnCheckout);
    onTap(*btnSearch_, &SearchboxViewDelegate::searchBoxActionSearch);
    destination->setBackgroundColor(resvanaGrayColor05());
    destination->layer()->setCornerRadius(4);
    // The caps of 15 keep the image's corners undistorted when the button is wider than the image.
    btnSearch_->setBackgroundImage(UIImage::named("CallToActionBackgroundLight").stretchable(15, 15));
    btnSearch_->titleLabel()->setFont(resvanaTitleMedium());

    const auto dates = rowOf({checkin, checkout});
    // Keeps both dates equally wide, whatever the length of their texts.
    dates->setDistribution(UIStackViewDistribution::FillEqually);
    addFillingSubview(*this, columnOf({destination, dates, guestsView(), btnSearch_}, 12));
    activate({btnSearch_->height() == rowHeight});
}

std::shared_ptr<UIView> SearchboxView::guestsView()
{
    lblNumberOfGuests_->setFont(resvanaSubtitleMedium());
    lblNumberOfGuests_->setTextColor(resvanaNavyBlueColor());
    lblGuestsPerRoom_->setFont(resvanaBodySmall());
    lblGuestsPerRoom_->setTextColor(resvanaGrayColor());
    const auto texts = columnOf({lblNumberOfGuests_, lblGuestsPerRoom_});

    const auto minus = std::make_shared<RZStepperButton>(RZStepperButtonType::Minus);
    const auto plus = std::make_shared<RZStepperButton>(RZStepperButtonType::Plus);
    onTap(*minus, &SearchboxViewDelegate::searchBoxDidSelectBtnMinusGuests);
    onTap(*plus, &SearchboxViewDelegate::searchBoxDidSelectBtnPlusGuests);
    minus->setAccessibilityLabel(QStringLiteral("−"));
    plus->setAccessibilityLabel(QStringLiteral("+"));
    // The buttons keep their natural width, so spare room goes to the texts.
    for (const auto &button : {minus, plus})
        button->setContentHuggingPriority(UILayoutPriorityRequired, UILayoutConstraintAxis::Horizontal);
    return rowOf({texts, minus, plus}, 20, UIStackViewAlignment::Center);
}

void SearchboxView::onTap(UIControl &control, Tapped tapped)
{
    // The delegate is looked up at the time of the tap, so it can be set after construction.
    // Without one, or once it is gone, the tap does nothing.
    control.onTap([this, tapped] {
        if (delegate_)
            (delegate_.get()->*tapped)(*this);
    });
}
