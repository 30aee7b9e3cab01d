/*
 * Shows a travel purpose as an icon in a circle, with a title and an explanation beside it. The
 * constructor creates and styles the labels and then arranges them, setTravelPurpose fills in icon
 * and texts, and setSelected changes the look of the icon. Purpose and selection touch different
 * properties, so they can be set in any order.
 */
#include "iPhoneUI/ViewControllers/Search/Purpose/RZTravelPurposeExplanationCell.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

// The glyphs drawn behind the icon: the circle for a normal row, the disc for a selected one.
static constexpr char16_t circle = 0xE693, disc = 0xE694;

RZTravelPurposeExplanationCell::RZTravelPurposeExplanationCell(UITableViewCellStyle style,
                                                               const QString &reuseIdentifier)
    : RZTableViewCell(style, reuseIdentifier),
      iconBackgroundLabel_(labelWithCustomFont(cityGuideFontWithSize(56), QChar(circle), resvanaBrightBlueColor())),
      iconForegroundLabel_(labelWithCustomFont(resvanaFontWithSize(28), {}, resvanaBrightBlueColor())),
      titleLabel_(std::make_shared<UILabel>()), subtitleLabel_(std::make_shared<UILabel>())
{
    // The table's own highlight is off, because setSelected shows the selection through the icon.
    setSelectionStyle(UITableViewCellSelectionStyle::None);
    titleLabel_->setFont(resvanaSubtitleLight());
    titleLabel_->setTextColor(resvanaNavyBlueColor());
    subtitleLabel_->setFont(resvanaBodySmall());
    subtitleLabel_->setTextColor(resvanaGrayColor());
    // Lets translations of any length wrap, which makes the cell higher.
    for (const auto &label : {titleLabel_, subtitleLabel_})
        label->setNumberOfLines(0);
    arrange();
}

void RZTravelPurposeExplanationCell::arrange()
{
    // The diameter repeats the font size of the background glyph in the constructor, so change
    // both together.
    constexpr double margin = 16, circleDiameter = 56;
    const auto texts = columnOf({titleLabel_, subtitleLabel_}, 2);
    // The icon is added after its background, so it is drawn on top.
    addConstrainedSubviews(*contentView(), {iconBackgroundLabel_, iconForegroundLabel_, texts});
    // The texts are centred, so the margin demanded above them holds below them too. The cell is
    // at least 56 + 2 * 16 = 88 points high, and texts of 100 points stretch it to 132.
    activate({
        iconBackgroundLabel_->centerY() == contentView()->centerY(),
        iconForegroundLabel_->centerY() == contentView()->centerY(),
        texts->centerY() == contentView()->centerY(),
        iconBackgroundLabel_->leading() == contentView()->leading() + margin,
        iconBackgroundLabel_->width() == circleDiameter,
        iconForegroundLabel_->centerX() == iconBackgroundLabel_->centerX(),
        texts->leading() == iconBackgroundLabel_->trailing() + margin,
        texts->trailing() == contentView()->trailing() - margin,
        texts->top() >= contentView()->top() + margin,
        contentView()->height() >= circleDiameter + 2 * margin,
    });
}

void RZTravelPurposeExplanationCell::setTravelPurpose(TravelPurpose purpose)
{
    // Cells are reused, so every case sets the icon and both texts. Otherwise parts of the
    // previous purpose would remain.
    switch (purpose) {
    case TravelPurpose::NotGiven:
        // The icon is chosen by writing its name into the label with the icon font.
        iconForegroundLabel_->setText("questionhelp");
        titleLabel_->setText(translatedStringForTag("ios_bb_pb_unspecified"));
        subtitleLabel_->setText(translatedStringForTag("ios_travel_purpose_unspecified_text"));
        break;
    case TravelPurpose::Business:
        iconForegroundLabel_->setText("bb-logo");
        titleLabel_->setText(translatedStringForTag("ios_bb_pb_business"));
        subtitleLabel_->setText(translatedStringForTag("ios_travel_purpose_business_text"));
        break;
    case TravelPurpose::Leisure:
        iconForegroundLabel_->setText("leisure");
        titleLabel_->setText(translatedStringForTag("ios_bb_pb_leisure"));
        subtitleLabel_->setText(translatedStringForTag("ios_travel_purpose_leisure_text"));
        break;
    }
}

void RZTravelPurposeExplanationCell::setSelected(bool selected, bool animated)
{
    RZTableViewCell::setSelected(selected, animated);
    // A selected row has a white icon on a filled blue disc, any other a blue icon in a blue
    // circle.
    iconBackgroundLabel_->setText(QChar(selected ? disc : circle));
    iconForegroundLabel_->setTextColor(selected ? Qt::white : resvanaBrightBlueColor());
}
