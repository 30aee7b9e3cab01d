/*
 * Draws a place as a photo that fills the row, with its name and a line of details over a gradient
 * at the bottom. showPlace and showUserDistrict each build the details twice, styled for the label
 * and plain for accessibility, and pass them to show, which fills the views and asks for a layout.
 * layoutSubviews then stacks the texts from the bottom edge upwards.
 */
#include "iPhoneUI/ViewControllers/Guides/Lists/Places/RZGuideListTableViewCell.h"

#include "Core/Localization/RightToLeftText.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Support/IconGlyph.h"
#include "FoundationExtensions/StringUtilities.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/DesignSystem/Shapes/RZGradientView.h"
#include "UI/Guides/Lists/GuideImageView.h"
#include "UI/Presentation/Arrangement/FrameLayoutView.h"

RZGuideListTableViewCell::RZGuideListTableViewCell(const QString &reuseIdentifier)
    : UITableViewCell(UITableViewCellStyle::Default, reuseIdentifier), photoView_(std::make_shared<GuideImageView>()),
      gradientView_(std::make_shared<RZGradientView>()),
      titleLabel_(styledLabel(fontOfScaledSize(resvanaSansCondBold().fontDescriptor(), 20), resvanaYellowColor(), 0)),
      detailsLabel_(styledLabel(fontOfScaledSize(resvanaSans().fontDescriptor(), 12), Qt::white))
{
    setSelectionStyle(UITableViewCellSelectionStyle::None);
    setBackgroundColor(Qt::black);
    // Later subviews lie on top of earlier ones, so the photo comes first, then the gradient that
    // darkens it, then the texts.
    for (const std::shared_ptr<UIView> &part :
         std::vector<std::shared_ptr<UIView>>{photoView_, gradientView_, titleLabel_, detailsLabel_})
        contentView()->addSubview(part);
}

void RZGuideListTableViewCell::showPlace(const RZGuideLocation &place, const QString &distance,
                                         const QString &separator)
{
    const TextAttributes faint{.font = fontOfScaledSize(resvanaSansLight().fontDescriptor(), 14),
                               .color = QColor(255, 255, 255, 191)};
    AttributedString details;
    // The separator is added only between two parts. Type "Museum", distance "350 m" and separator
    // "   |   " give "Museum   |   ", the icon and "  350 m"; without a distance only "Museum" is
    // left, and without a type the line starts with the icon.
    if (!place.locationType.isEmpty())
        details.append({prefixBidiForString(place.locationType) + (distance.isEmpty() ? QString() : separator), faint});
    if (!distance.isEmpty()) {
        details.append({IconGlyph::walkingPerson, {.font = resvanaFontWithSize(14), .color = resvanaYellowColor()}});
        details.append(prefixBidiForString("  " + distance)); // the icon counts as a left-to-right letter
    }
    // The spoken texts leave out icon and separator. Either may be empty here, since
    // defaultAccessibilityLabel drops empty ones.
    show(place, details, {place.locationType, distance});
}

// Takes the place of showPlace for the user's own district: the caption and a star stand where
// type and distance would, and neither of those is spoken.
void RZGuideListTableViewCell::showUserDistrict(const RZGuideLocation &district, bool isStayOver)
{
    const QString caption = isStayOver ? translatedStringForTag("ios_explorer_districts_past")
                                       : translatedStringForTag("ios_explorer_districts_yours");
    AttributedString details(
        caption + "  ",
        {.font = fontOfScaledSize(resvanaSansSemiBold().fontDescriptor(), 12), .color = resvanaYellowColor()});
    details.append({IconGlyph::star, {.font = resvanaFontWithSize(10), .color = resvanaYellowColor()}});
    show(district, details, {caption});
}

void RZGuideListTableViewCell::show(const RZGuideLocation &place, const AttributedString &details,
                                    const QStringList &spokenDetails)
{
    photoView_->showPhoto(place.headerPhotoURL(), citySymbolImage(place.cityUFI));
    titleLabel_->setText(place.locationName);
    detailsLabel_->setAttributedText(details);
    // Kept apart from the label's text, which contains icon glyphs that should not be read out.
    spokenDetails_ = spokenDetails;
    setNeedsLayout();
}

void RZGuideListTableViewCell::layoutSubviews()
{
    UITableViewCell::layoutSubviews();
    const QRectF whole = contentView()->bounds();
    constexpr double margin = 14, gap = 4, shade = 120;
    const FrameLayout layout(*contentView(), whole.width(), FrameLayout::Purpose::Place);
    // Places a label with its lower edge at bottom, as high as its text needs, and returns its
    // upper edge for the next label above.
    const auto placeAbove = [&](UIView &label, double bottom) {
        const double width = whole.width() - 2 * margin, height = FrameLayout::fittingSize(label, width).height();
        layout.place(label, {margin, bottom - height, width, height});
        return bottom - height;
    };
    layout.place(*photoView_, whole);
    layout.place(*gradientView_, {0, whole.height() - shade, whole.width(), shade});
    // The inner call runs first. In a row 200 high, details 16 high go from 170 to 186; the title
    // then ends at 170 - 4 = 166 and, if 24 high, starts at 142.
    placeAbove(*titleLabel_, placeAbove(*detailsLabel_, whole.height() - margin) - gap);
}

QString RZGuideListTableViewCell::defaultAccessibilityLabel() const
{
    QStringList texts = QStringList(titleLabel_->text()) + spokenDetails_;
    return joinedNonEmpty(texts, listSeparator());
}
