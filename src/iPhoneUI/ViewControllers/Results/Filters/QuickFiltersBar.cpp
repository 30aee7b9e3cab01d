/*
 * Keeps a scrolling row of filter buttons in step with the shared hotel results. Each reload
 * builds a fresh list of tags from the active filters, the last used ones and the popular choices,
 * and show() matches it with the existing buttons by ID. A tap changes the filters of the results,
 * whose notification leads back to a reload and, after a press, to a spoken count.
 */
#include "iPhoneUI/ViewControllers/Results/Filters/QuickFiltersBar.h"

#include "Core/Localization/Currencies/CurrencyNotifications.h"
#include "Core/Localization/NumberText.h"
#include "Core/Localization/RightToLeftText.h"
#include "Core/Localization/Strings/ResultsStrings.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Stores/Results/Filters/FilterChoices.h"
#include "Core/Stores/Results/Filters/FilterTexts.h"
#include "Core/Stores/Results/HotelResults.h"
#include "Platform/Views/Arrangement.h"
#include "Platform/Views/UIAccessibility.h"
#include "Platform/Views/UIApplication.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/Presentation/Scrolling/RZScrollView.h"
#include "iPhoneUI/ViewControllers/Results/Filters/FilterOptionButton.h"

static HotelResults &results()
{
    return HotelResults::instance();
}

// Filters that are added can be used again together in a later search, also after they have been removed one by one.
static void addFilters(const std::function<void()> &filters)
{
    filters();
    results().saveFilters();
}

static void toggleChoice(HotelGroupFilter &group, qint64 choice)
{
    const auto change = [&] { group.toggleObject(choice); };
    // Only adding goes through addFilters(), so removing a choice here doesn't overwrite the saved
    // filters.
    group.isSelected(choice) ? change() : addFilters(change);
}

QuickFiltersBar::QuickFiltersBar() : scroller_(std::make_shared<RZScrollView>()), row_(rowOf({}, 8))
{
    setBackgroundColor(resvanaGrayColor05());
    scroller_->setShowsHorizontalScrollIndicator(false);
    scroller_->setScrollsToTop(false);
    addFillingSubview(*scroller_, row_, {6, 8, 6, 8});
    addFillingSubview(*this, scroller_);
    // The 12 are the insets of 6 above and below the row. With the height tied to the row, there
    // is nothing to scroll vertically.
    activate({scroller_->height() == row_->height() + 12});
    changes_.on(HotelResultsDidChangeRelevantNotification, &results(), [this] {
        reloadData();
        announceCount();
    });
    changes_.on(currenciesUpdated, [this] { reloadData(); });
    // Sets the direction and fills the row for the first time. The class is named because a
    // virtual call in a constructor would not reach an override in a subclass anyway.
    QuickFiltersBar::languageDidChange();
}

void QuickFiltersBar::languageDidChange()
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

void QuickFiltersBar::announceCount()
{
    const int count = results().relevantHotelsCount();
    // A negative count means that the number isn't known yet. The order of the conditions matters:
    // after a press, a notification with -1 leaves the flag set, and the next one with 12
    // announces the count and clears it.
    if (count >= 0 && std::exchange(wasPressed_, false))
        announceToAccessibility(
            localizedFilteredHotelsTitle(numberText(count), numberText(results().totalHotelsCount())));
}

std::vector<QuickFiltersBar::Tag> QuickFiltersBar::popularTags()
{
    HotelFilters &filters = results().filters();
    const Hotels &found = results().unfiltered();
    if (found.empty())
        return {};
    std::vector<Tag> tags;
    if (const auto both = popularPair(filters, found))
        tags.push_back({{nullptr, 0, both->title}, both->title, both->count, [&filters] {
                            addFilters([&] { choosePopularPair(filters); });
                        }});
    for (const auto &[group, choices] : popularChoices(filters, found)) {
        for (const auto &[choice, title, count] : choices)
            tags.push_back({{group, choice, title}, title, count, [group, choice] { toggleChoice(*group, choice); }});
    }
    return tags;
}

std::vector<QuickFiltersBar::Tag> QuickFiltersBar::tags()
{
    // The popular tags are made first, so that an active choice among them can be replaced in its
    // place below.
    std::vector<Tag> tags, popular = popularTags();
    for (const auto &[filter, choice, title] : activeFilters(results().filters())) {
        const auto group = dynamic_cast<HotelGroupFilter *>(filter);
        // A group loses just this choice, as toggling a selected one removes it. Other filters
        // have no separate choices and are reset as a whole.
        const auto remove = [filter, group, choice] { group ? toggleChoice(*group, choice) : filter->reset(); };
        // The empty count is what makes show() present the tag as removable.
        const Tag tag{{filter, choice, title}, translatedStringForTag("filters_remove", title), {}, remove};
        // A popular choice keeps its place, so that several can be tapped in a row.
        if (const auto known = std::ranges::find(popular, tag.id, &Tag::id); known != popular.end())
            *known = tag;
        else
            tags.push_back(tag);
    }
    // With popular choices A, B and C, and with B and a price active, the row is: price, A, B as
    // removable, C. The last used filters would come before the popular ones, but are offered only
    // if nothing can be reset.
    if (const auto last = lastFilters())
        tags.push_back(*last);
    tags.insert(tags.end(), popular.begin(), popular.end());
    return tags;
}

std::optional<QuickFiltersBar::Tag> QuickFiltersBar::lastFilters()
{
    if (results().filters().canReset() || results().unfiltered().empty())
        return std::nullopt;
    // A separate set of filters, so that titles and count can be worked out without touching those
    // of the results. The nights are taken from the current search before anything is counted.
    HotelFilters last;
    last.restore(results().filtersWithLastUsed());
    last.price.setNights(orEmpty(results().searchOptions()).numberOfNights());
    QStringList titles;
    for (const ActiveFilter &filter : activeFilters(last))
        titles << filter.title;
    if (titles.isEmpty())
        return std::nullopt;
    return Tag{{nullptr, 0, translatedStringForTag("filters_last_used_title")},
               translatedStringForTag("filters_last_used", titles.join(listSeparator())),
               int(last.relevant(results().unfiltered()).size()),
               [] { results().loadFilters(); }};
}

// Buttons are kept, so that a touch or the focus stays on its button.
void QuickFiltersBar::show(const std::vector<Tag> &tags)
{
    auto unused = std::exchange(buttons_, {});
    size_t index = 0;
    for (const auto &[id, name, count, action] : tags) {
        // The ID contains the title, so a choice whose title changes with the language gets a new
        // button. A kept button also keeps its first action; this works when a popular choice
        // becomes active, because toggleChoice() checks the state at the time of the tap.
        const auto kept = unused.extract(id);
        const auto choose = [this, action] {
            // Set before the action, which may already cause the notification that reads it. The
            // log comes last, to contain the new filters.
            wasPressed_ = true;
            action();
            results().eventLogCurrentFilters();
        };
        const auto button = kept ? kept.mapped() : std::make_shared<FilterOptionButton>(std::get<QString>(id), choose);
        if (!kept) {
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
