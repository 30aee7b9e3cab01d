/*
 * Lets the guest choose between a leisure and a business trip with two buttons that act as a radio
 * group. setTravelPurpose shows a choice silently, while a tap goes through choose, which also
 * tracks the event and calls the change block. Measuring and placing share arrange, so the height
 * includes a second line when the buttons don't fit side by side.
 */
#include "UI/ReservationForm/Cells/PurposeOfTheTripTableViewCell.h"

#include "Core/Support/IconGlyph.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Platform/Controls/UILabel.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Presentation/Arrangement/FrameLayoutView.h"
#include "UI/ReservationForm/Cells/CustomCheckmarkButton.h"

// Image and title share one colour, so a look changes as a whole.
static CustomCheckmarkButton::Look checkMarkLook(QChar glyph, const QColor &color)
{
    return {iconImage(glyph, 20, color), color};
}

// makeButton runs while the members are initialised. It may already use the content view, because
// the base class is constructed before them.
PurposeOfTheTripTableViewCell::PurposeOfTheTripTableViewCell(ChangeBlock changeBlock, const QString &reuseIdentifier)
    : UITableViewCell(UITableViewCellStyle::Default, reuseIdentifier), changeBlock_(std::move(changeBlock)),
      leisureBookerButton_(makeButton("ios_leisure_booker"_tag, TravelPurpose::Leisure)),
      businessBookerButton_(makeButton("ios_business_booker"_tag, TravelPurpose::Business))
{
    setSelectionStyle(UITableViewCellSelectionStyle::None);
}

std::shared_ptr<CustomCheckmarkButton> PurposeOfTheTripTableViewCell::makeButton(TranslationTag title,
                                                                                 TravelPurpose purpose)
{
    auto button =
        std::make_shared<CustomCheckmarkButton>(checkMarkLook(IconGlyph::radioButton, resvanaGrayColor()),
                                                checkMarkLook(IconGlyph::checkedCircle, resvanaBrightBlueColor()));
    showTranslation(*button, title);
    button->titleLabel()->setFont(resvanaBoldBubble());
    // The gap belongs between the image and the title, so it changes sides in right-to-left
    // languages. It also counts towards the button's width, which arrange relies on.
    button->setTitleEdgeInsets(isRightToLeft() ? UIEdgeInsets{.right = 15} : UIEdgeInsets{.left = 15});
    button->onTap(guarded(this, [this, purpose] { choose(purpose); }));
    contentView()->addSubview(button);
    return button;
}

void PurposeOfTheTripTableViewCell::setTravelPurpose(TravelPurpose purpose)
{
    travelPurpose_ = purpose;
    // Each button is compared on its own, so a purpose that is neither of the two leaves both
    // unchecked.
    leisureBookerButton_->setChecked(purpose == TravelPurpose::Leisure);
    businessBookerButton_->setChecked(purpose == TravelPurpose::Business);
}

void PurposeOfTheTripTableViewCell::choose(TravelPurpose purpose)
{
    // A tap on the chosen button neither clears the choice nor reports it again.
    if (purpose == travelPurpose_)
        return;
    // The new purpose is stored before the block runs, so the block finds the cell up to date.
    setTravelPurpose(purpose);
    GoogleAnalyticsHelper::trackEvent("Resvana type selection", "resvana_process",
                                      purpose == TravelPurpose::Leisure ? "leisure" : "business");
    if (changeBlock_)
        changeBlock_(*this);
}

QSizeF PurposeOfTheTripTableViewCell::sizeThatFits(const QSizeF &size) const
{
    return {size.width(), arrange({*contentView(), size.width(), FrameLayout::Purpose::Measure})};
}

void PurposeOfTheTripTableViewCell::layoutSubviews()
{
    UITableViewCell::layoutSubviews();
    arrange({*contentView(), contentView()->bounds().width(), FrameLayout::Purpose::Place});
}

// Returns the height of the content. With buttons 120 and 130 wide, the second runs from 150 to
// 280: at width 320 both fit on one line and the height is 3 + 44 + 3 = 50.
double PurposeOfTheTripTableViewCell::arrange(const FrameLayout &layout) const
{
    constexpr double margin = 10, gap = 20, buttonHeight = 44;
    const QRectF leisure(margin, 3, leisureBookerButton_->intrinsicContentSize().width(), buttonHeight);
    QRectF business(leisure.right() + gap, leisure.top(), businessBookerButton_->intrinsicContentSize().width(),
                    buttonHeight);
    // At width 270 the same second button would stick out, so it moves below the first, to 47. It
    // then ends at 91, and the height becomes 94.
    if (business.right() > layout.width())
        business.moveTopLeft(leisure.bottomLeft());
    layout.place(*leisureBookerButton_, leisure);
    layout.place(*businessBookerButton_, business);
    return business.bottom() + leisure.top();
}
