/*
 * Builds a table row from fixed content: a square photo on the left and a column of title, tags
 * and subtitle beside it. Everything is set in the constructor and there are no setters, so other
 * content needs a new cell. Constraints centre both parts vertically and keep a margin around
 * them.
 */
#include "iPhoneUI/ViewControllers/Destination/Attractions/RZAttractionListTableViewCell.h"

#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Labels/RZInsetLabel.h"
#include "UI/DesignSystem/Labels/TagListView.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Images/URLImageView.h"
#include "UI/Trips/StayPhoto.h"

RZAttractionListTableViewCell::RZAttractionListTableViewCell(const UIFont &titleFont, const Content &content)
{
    const auto thumbnail = std::make_shared<URLImageView>();
    thumbnail->setFill(true);
    thumbnail->setCornerRadius(2);
    // Visible as a grey square as long as there is no photo to cover it.
    thumbnail->setBackgroundColor(resvanaGrayColor04());
    thumbnail->setAccessibilityElementsHidden(true);
    showStayPhoto(*thumbnail, content.photoURL);

    const auto title = styledLabel(content.title, titleFont, resvanaGrayColor01(), 2);
    // Its second line goes first where there isn't enough room.
    title->setContentCompressionResistancePriority(UILayoutPriorityDefaultHigh - 1, UILayoutConstraintAxis::Vertical);
    const auto subtitle = styledLabel(content.subtitle, resvanaBody(), resvanaGrayColor(), 2);
    const auto tags = std::make_shared<TagListView>(6);
    for (const auto &tag : content.tags)
        tags->addSubview(tag);
    // A hidden view takes neither room nor spacing in the column, so without tags the title and
    // subtitle are 4 apart, not 8.
    tags->setHidden(content.tags.empty());

    const auto texts = columnOf({title, tags, subtitle}, 4);
    addConstrainedSubviews(*contentView(), {thumbnail, texts});
    constexpr double side = 64, margin = 8;
    // The texts start at 20 + 64 + 14 = 98. Since both parts are centred, the minimum distance at
    // the top also holds at the bottom: the photo needs a row of at least 64 + 2 * 8 = 80, and
    // taller texts need more.
    activate({thumbnail->leading() == contentView()->leading() + 20, thumbnail->width() == side,
              thumbnail->height() == side, thumbnail->centerY() == contentView()->centerY(),
              thumbnail->top() >= contentView()->top() + margin, texts->leading() == thumbnail->trailing() + 14,
              texts->trailing() == contentView()->trailing() - 10, texts->centerY() == contentView()->centerY(),
              texts->top() >= contentView()->top() + margin});
    setAccessoryType(UITableViewCellAccessoryType::DisclosureIndicator);
    // The whole row reacts to a tap, so a screen reader announces it as a button.
    setAccessibilityTraits(TraitButton);
}

std::shared_ptr<UILabel> tagForNearestLandmarkCellWithText(const QString &text)
{
    const auto tag = badgeLabel(resvanaBodySmall(), resvanaYellowColor(), {1, 3, 1, 3}, 2);
    tag->setTextColor(resvanaNavyBlueColor()); // white is illegible on yellow
    // Capitalised here, so callers can pass the text in any case.
    tag->setText(text.toUpper());
    return tag;
}
