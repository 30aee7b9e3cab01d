/*
 * Draws the theme's photo with the title over it and, below, the sort control with an explanation
 * of the chosen option. show() rebuilds the control for each new set of options and restores the
 * choice by its key. A tap runs selectOption() first and then sortKeyChanged, so the listener
 * reads the new sortKey(); show() itself doesn't call the listener, so its caller has to sort
 * afterwards.
 */
#include "iPhoneUI/ViewControllers/Discovery/Theme/ThemeHeader.h"

#include "Core/Localization/ReactiveStrings.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Controls/RUISegmentedControl.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "iPhoneUI/ViewControllers/Discovery/Views/PlacePhotoView.h"

ThemeHeader::ThemeHeader(const QString &title, const QUrl &photo)
    : photo_(std::make_shared<PlacePhotoView>(QSizeF(400, 240))),
      title_(styledLabel(title, resvanaHeading3(), Qt::white, 0)), count_(styledLabel(resvanaSubtitle(), Qt::white, 0)),
      explanation_(styledLabel(resvanaBody(), resvanaGrayColor(), 0)), options_(std::make_shared<UIView>())
{
    constexpr double photoHeight = 190, margin = 16;
    photo_->showPhoto(photo);
    const auto introduction = styledLabel(resvanaSubtitle(), Qt::white);
    RV::bind<&UILabel::setText>(introduction, reactiveDestRecommendForCategoryText());
    title_->setAccessibilityTraits(TraitHeader);
    const auto texts = columnOf({introduction, title_, count_}, 2);
    const auto sorting = columnOf({options_, explanation_}, 8);

    const std::shared_ptr<UIView> &content = contentView();
    // The photo's bottom is fixed 190 below the content's top, and its own top may only move up
    // from there, so it is at least 190 high. With the pinned top 50 above the content it grows to
    // 240.
    addConstrainedSubviews(*content, {photo_, texts, sorting});
    // The photo reaches up to the table's top edge when that is further away.
    activate({
        (photo_->top() == pinnedView()->top()).withPriority(UILayoutPriorityDefaultLow),
        photo_->top() <= content->top(),
        photo_->leading() == content->leading(),
        photo_->trailing() == content->trailing(),
        photo_->bottom() == content->top() + photoHeight,
        texts->leading() == content->leading() + margin,
        texts->trailing() == content->trailing() - margin,
        texts->bottom() == photo_->bottom() - margin,
        sorting->leading() == texts->leading(),
        sorting->trailing() == texts->trailing(),
        sorting->top() == photo_->bottom() + margin,
        sorting->bottom() == content->bottom() - margin,
    });
}

void ThemeHeader::show(const RZJSONThemeDetails &theme)
{
    count_->setText(
        pluralizedStringForTag("ios_dest_recommend_top_n_destinations_title", int(theme.destinations.size())));
    sortOptions_ = theme.sort;
    if (control_)
        control_->removeFromSuperview();
    QStringList names;
    for (const auto &option : sortOptions_)
        names += option->name;
    control_ = std::make_shared<RUISegmentedControl>(names, RUISegmentedControlStyleLightBlue);
    addFillingSubview(*options_, control_);
    // A single option leaves nothing to choose, but its explanation is still shown.
    options_->setHidden(names.size() < 2);
    control_->on(ValueChanged, [this] {
        selectOption(control_->selectedSegmentIndex());
        sortKeyChanged();
    });
    // sortKey_ still holds the previous choice here. If that option is now third in the list,
    // index 2 is selected; a key that isn't found gives the first option.
    const auto selected = std::ranges::find(sortOptions_, sortKey_, &RZJSONThemeSortDescriptor::key);
    selectOption(selected == sortOptions_.end() ? 0 : int(selected - sortOptions_.begin()));
}

void ThemeHeader::selectOption(int index)
{
    QStringList paragraphs;
    sortKey_.clear();
    // A negative index turns into a huge size_t and fails this test, as 0 does for an empty list.
    // The key then stays empty and no explanation is left.
    if (size_t(index) < sortOptions_.size()) {
        control_->setSelectedSegmentIndex(index);
        sortKey_ = sortOptions_[size_t(index)]->key;
        for (const auto &paragraph : sortOptions_[size_t(index)]->description)
            paragraphs += paragraph->text;
    }
    showOrHide(*explanation_, paragraphs.join('\n'));
}
