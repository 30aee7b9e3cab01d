#include "iPhoneUI/ViewControllers/Results/Filters/QuickFiltersBar.h"

#include "Core/Localization/RightToLeftText.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Stores/Results/Filters/FilterChoices.h"
#include "Core/Stores/Results/Filters/FilterTexts.h"
#include "Core/Stores/Results/HotelResults.h"
#include "Core/Support/CoreNotifications.h"
#include "Platform/Views/Arrangement.h"
#include "Platform/Views/UIApplication.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/Presentation/Scrolling/RZScrollView.h"
#include "iPhoneUI/ViewControllers/Results/Filters/FilterOptionButton.h"

QuickFiltersBar::QuickFiltersBar() : scroller_(std::make_shared<RZScrollView>()), row_(rowOf({}, 8))
{
    setBackgroundColor(resvanaGrayColor05());
    scroller_->setShowsHorizontalScrollIndicator(false);
    scroller_->setScrollsToTop(false);
    addFillingSubview(*scroller_, row_, {6, 8, 6, 8});
    addFillingSubview(*this, scroller_);
    activate({scroller_->height() == row_->height() + 12});
    changes_.on(HotelResultsDidChangeRelevantNotification, &HotelResults::instance(), [this] { reloadData(); });
    changes_.on(RZLanguageChange, [this] { followLanguage(); });
    followLanguage();
}

void QuickFiltersBar::followLanguage()
{
    const bool isRightToLeft = UIApplication::shared().isRightToLeft();
    scroller_->setLayoutDirection(isRightToLeft ? RZLayoutDirection::RightToLeft : RZLayoutDirection::LeftToRight);
    reloadData();
}

void QuickFiltersBar::reloadData()
{
    const std::vector<Tag> current = tags();
    show(current);
    setHidden(current.empty());
}

std::vector<QuickFiltersBar::Tag> QuickFiltersBar::popularTags()
{
    HotelResults &results = HotelResults::instance();
    if (results.unfiltered().empty())
        return {};
    std::vector<Tag> tags;
    if (const auto both = popularPair(results.filters(), results.unfiltered()))
        tags.push_back({{.choice = pair, .title = both->title}, both->title, both->count});
    for (const auto &[group, choices] : popularChoices(results.filters(), results.unfiltered())) {
        for (const auto &[choice, title, count] : choices)
            tags.push_back({{group, choice, title}, title, count});
    }
    return tags;
}

std::vector<QuickFiltersBar::Tag> QuickFiltersBar::tags()
{
    std::vector<Tag> tags, popular = popularTags();
    for (const auto &[filter, choice, title] : activeFilters(HotelResults::instance().filters())) {
        const Tag tag{{filter, choice, title}, translatedStringForTag("filters_remove", title)};
        // A popular choice keeps its place, so that several can be tapped in a row.
        if (const auto known = std::ranges::find(popular, tag.id, &Tag::id); known != popular.end())
            *known = tag;
        else
            tags.push_back(tag);
    }
    if (const auto last = lastFilters())
        tags.push_back(*last);
    tags.insert(tags.end(), popular.begin(), popular.end());
    return tags;
}

std::optional<QuickFiltersBar::Tag> QuickFiltersBar::lastFilters()
{
    HotelResults &results = HotelResults::instance();
    if (results.filters().canReset() || results.unfiltered().empty())
        return std::nullopt;
    HotelFilters last;
    last.restore(results.filtersWithLastUsed());
    last.price.setNights(orEmpty(results.searchOptions()).numberOfNights());
    QStringList titles;
    for (const ActiveFilter &filter : activeFilters(last))
        titles << filter.title;
    if (titles.isEmpty())
        return std::nullopt;
    return Tag{{.choice = lastUsed, .title = translatedStringForTag("filters_last_used_title")},
               translatedStringForTag("filters_last_used", titles.join(listSeparator())),
               int(last.relevant(results.unfiltered()).size())};
}

// Buttons are kept, so that a touch or the focus stays on its button.
void QuickFiltersBar::show(const std::vector<Tag> &tags)
{
    auto unused = std::exchange(buttons_, {});
    size_t index = 0;
    for (const auto &[id, name, count] : tags) {
        const auto kept = unused.extract(id);
        const auto button = kept ? kept.mapped() : std::make_shared<FilterOptionButton>(id.title);
        if (!kept) {
            button->onTap([id] { toggle(id); });
            row_->insertArrangedSubview(button, index);
            if (index == 0)
                scroller_->setContentOffsetRespectingLayoutDirection({0, 0}); // to show what is new
        }
        ++index;
        if (count)
            button->show(*count, false);
        else
            button->showRemovable();
        button->setAccessibilityLabel(name);
        buttons_[id] = button;
    }
    for (const auto &[id, button] : unused)
        button->removeFromSuperview();
}

// By value, because the tag's button may be removed meanwhile.
void QuickFiltersBar::toggle(ID tag)
{
    HotelResults &results = HotelResults::instance();
    const auto group = dynamic_cast<HotelGroupFilter *>(tag.filter);
    const bool isAdded = !tag.filter || (group && !group->isSelected(tag.choice));
    if (!tag.filter && tag.choice == pair)
        choosePopularPair(results.filters());
    else if (!tag.filter)
        results.loadFilters();
    else if (group)
        group->toggleObject(tag.choice);
    else
        tag.filter->reset();
    // Filters that are removed one by one can be used again together.
    if (isAdded)
        results.saveFilters();
    results.eventLogCurrentFilters();
}
