/*
 * Draws three columns of a number and a title, with separators between them, in a large or a
 * compact style. The labels are created once; a change of mode restyles them and swaps their
 * constraints. The titles depend on the count, the mode and the language, so updateTitles runs
 * after a change of any of these. A tap goes to the delegate, and the numbers change only through
 * setGroupSearchOptions.
 */
#include "iPhoneUI/ViewControllers/Guests/RZGroupSearchDetailsView.h"

#include "Core/DataModel/Search/GuestTexts.h"
#include "Core/Localization/RightToLeftText.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Arrangement.h"
#include "Platform/Views/Gestures/UITapGestureRecognizer.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Presentation/Arrangement/LayoutDirectionChanges.h"
#include "UI/ViewUtilities/ScreenTraits.h"

// The braces are evaluated from left to right, so the subviews are added column by column, count
// before title, and the separators last. The default guests at the end give the labels their first
// texts.
RZGroupSearchDetailsView::RZGroupSearchDetailsView()
    : columns_{Column{addLabel(), addLabel()}, Column{addLabel(), addLabel()}, Column{addLabel(), addLabel()}},
      separators_{addSeparator(), addSeparator()}
{
    setAutomaticLayoutDirectionChangeEnabled(*this, true);
    addGestureRecognizer(std::make_shared<UITapGestureRecognizer>([this] {
        if (delegate_)
            delegate_->groupSearchDetailsViewEdit(*this);
    }));
    updateVisualStyle();
    arrange();
    setGroupSearchOptions(RZGuestInfo());
}

std::shared_ptr<UILabel> RZGroupSearchDetailsView::addLabel()
{
    const auto label = std::make_shared<UILabel>();
    label->setMinimumScaleFactor(0.6);
    addConstrainedSubviews(*this, {label});
    return label;
}

std::shared_ptr<UIView> RZGroupSearchDetailsView::addSeparator()
{
    const auto separator = std::make_shared<UIView>();
    separator->setBackgroundColor(resvanaGrayColor03());
    addConstrainedSubviews(*this, {separator});
    return separator;
}

void RZGroupSearchDetailsView::setGroupSearchOptions(const RZGuestInfo &options)
{
    groupSearchOptions_ = options;
    // The order must match columns_: rooms, adults, children. updateTitles and arrange rely on the
    // same positions.
    const int counts[] = {options.roomsCount(), options.adultsCount(), options.childrenCount()};
    for (size_t i = 0; i < columns_.size(); ++i)
        columns_[i].count->setText(QString::number(counts[i]));
    updateTitles();
}

void RZGroupSearchDetailsView::setCompactMode(bool compact)
{
    // std::exchange stores the new mode and returns the old one, so setting the same mode again
    // skips all the work below.
    if (std::exchange(compactMode_, compact) == compact)
        return;
    updateVisualStyle();
    updateTitles();
    arrange();
}

void RZGroupSearchDetailsView::updateTitles()
{
    const auto title = [this](TranslationTag normal, TranslationTag compact, int count) {
        return pluralizedStringForTag(compactMode_ ? compact : normal, count);
    };
    const RZGuestInfo &guests = groupSearchOptions_;
    columns_[0].title->setText(
        title("ios_group_search_num_rooms"_tag, "ios_group_search_num_rooms_lc"_tag, guests.roomsCount()));
    columns_[1].title->setText(
        title("ios_group_search_num_adults"_tag, "ios_group_search_num_adults_lc"_tag, guests.adultsCount()));
    columns_[2].title->setText(
        title("ios_group_search_num_children"_tag, "ios_group_search_num_children_lc"_tag, guests.childrenCount()));
}

void RZGroupSearchDetailsView::updateVisualStyle()
{
    const bool isLarge = iPhone6ScreenOrLarger();
    for (const auto &[count, title] : columns_) {
        if (compactMode_) {
            count->setFont(isLarge ? resvanaSubtitleMedium() : resvanaBodyMedium());
            title->setFont(isLarge ? resvanaSubtitleLight() : resvanaBodyLight());
        } else {
            count->setFont(resvanaSuperSize());
            title->setFont(UIFont::systemFont(14, UIFontWeight::Medium));
        }
        count->setTextColor(compactMode_ ? resvanaNavyBlueColor() : resvanaBrightBlueColor());
        title->setTextColor(compactMode_ ? resvanaGrayColor01() : resvanaNavyBlueColor03());
        for (const auto &label : {count, title})
            label->setTextAlignment(compactMode_ ? TextAlignment::Natural : TextAlignment::Center);
    }
}

void RZGroupSearchDetailsView::arrange()
{
    // The old constraints must go first. Normal mode puts the title below the count and compact
    // mode above it, so both sets together would contradict each other. On the first call the list
    // is empty.
    deactivate(subviewsConstraints_);
    // The padding goes before each column and the gap after it. With equal columns, a width of 302
    // leaves 302 - 2 separators = 300 in normal mode, or 100 each. In compact mode it leaves 302 -
    // 2 - 3 * 10 - 3 * 4 = 258, or 86 each.
    const double padding = compactMode_ ? 10 : 0, gap = compactMode_ ? 4 : 0;
    const auto &[rooms, adults, children] = columns_;
    const auto &[left, right] = separators_;
    LayoutConstraints constraints{
        rooms.count->leading() == leading() + padding,
        left->leading() == rooms.count->trailing() + gap,
        adults.count->leading() == left->trailing() + padding,
        right->leading() == adults.count->trailing() + gap,
        children.count->leading() == right->trailing() + padding,
        children.count->trailing() == trailing() - gap,
        // Equally wide, unless a title needs more.
        (adults.count->width() == rooms.count->width()).withPriority(UILayoutPriorityDefaultHigh - 1),
        (children.count->width() == rooms.count->width()).withPriority(UILayoutPriorityDefaultHigh - 1),
    };
    for (const auto &separator : separators_) {
        constraints.push_back(separator->width() == 1);
        constraints.push_back(separator->centerY() == centerY());
        // In compact mode the separator reaches from the title's top to the count's bottom, and
        // its centre is the view's centre. This is the only vertical tie between the labels and
        // the view, so without it they would have no vertical position.
        if (compactMode_) {
            constraints.push_back(separator->top() == rooms.title->top());
            constraints.push_back(separator->bottom() == rooms.count->bottom());
        } else {
            constraints.push_back(separator->height() == 50);
        }
    }
    for (const auto &[count, title] : columns_) {
        // The title takes its column's position and width from the count, so the horizontal
        // constraints above need to name only the counts.
        constraints.push_back(title->leading() == count->leading());
        constraints.push_back(title->width() == count->width());
        if (compactMode_) {
            constraints.push_back(title->top() == rooms.title->top());
            constraints.push_back(count->top() == title->bottom());
        } else {
            // Normal mode hangs the labels from the top edge. Nothing ties them to the bottom, so
            // the view's height has to come from outside.
            constraints.push_back(count->top() == top() + 11);
            constraints.push_back(title->top() == count->bottom() + 3);
        }
    }
    subviewsConstraints_ = activate(std::move(constraints));
}

QString RZGroupSearchDetailsView::defaultAccessibilityLabel() const
{
    // The view is one accessibility element, so the label joins full phrases for rooms, adults and
    // children instead of leaving bare numbers and titles to be read apart.
    return QStringList{roomsCountLocalizedString(groupSearchOptions_), adultsCountLocalizedString(groupSearchOptions_),
                       childrenCountLocalizedString(groupSearchOptions_)}
        .join(listSeparator());
}
