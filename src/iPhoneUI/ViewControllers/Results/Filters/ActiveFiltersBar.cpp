/*
 * Shows a scrolling row of buttons for the active filters, or a single one that brings back the
 * filters used last. A change of the results or of the language calls reloadData(), which gets the
 * wanted tags from tags() and rebuilds the buttons through show() only if their titles differ from
 * those in shown_. A tap runs the tag's action, which changes the filters and not the bar.
 */
#include "iPhoneUI/ViewControllers/Results/Filters/ActiveFiltersBar.h"

#include "Core/Localization/RightToLeftText.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Stores/Results/Filters/FilterTexts.h"
#include "Core/Stores/Results/HotelResults.h"
#include "Core/Support/CoreNotifications.h"
#include "FoundationExtensions/Sequences.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Scrolling/UIScrollView.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

static std::shared_ptr<UIButton> tagButton(const QString &title, const QString &name)
{
    const auto button = std::make_shared<UIButton>();
    button->setTitle(title);
    // The visible title may end in a "×", so the screen reader gets a text of its own.
    button->setAccessibilityLabel(name);
    button->titleLabel()->setFont(resvanaBodyMedium());
    button->setTitleColor(resvanaBrightBlueColor());
    button->setBackgroundColor(Qt::white);
    button->setContentEdgeInsets({9, 12, 9, 12});
    button->layer()->setCornerRadius(5);
    button->layer()->setBorderWidth(1);
    button->layer()->setBorderColor(resvanaBrightBlueColor03());
    return button;
}

ActiveFiltersBar::ActiveFiltersBar() : scroller_(std::make_shared<UIScrollView>()), row_(rowOf({}, 8))
{
    setBackgroundColor(resvanaGrayColor05());
    scroller_->setShowsHorizontalScrollIndicator(false);
    // The tap on the status bar works only if a single scroll view on the screen accepts it, so
    // this one leaves it to the list.
    scroller_->setScrollsToTop(false);
    addFillingSubview(*scroller_, row_, {6, 8, 6, 8});
    addFillingSubview(*this, scroller_);
    // A scroll view takes no height from its content. The 12 are the row's insets, 6 above and 6
    // below, so a row of 36 gives 48 and nothing scrolls vertically.
    activate({scroller_->height() == row_->height() + 12});
    changes_.push_back(NotificationCenter::observe(HotelResultsDidChangeRelevantNotification, &HotelResults::instance(),
                                                   [this](const Notification &) { reloadData(); }));
    changes_.push_back(NotificationCenter::observe(RZLanguageChange, [this](const Notification &) { reloadData(); }));
    // The notifications only report later changes, so the first content is loaded here.
    reloadData();
}

std::vector<ActiveFiltersBar::Tag> ActiveFiltersBar::tags()
{
    HotelResults &results = HotelResults::instance();
    const auto active = activeFilters(results.filters());
    if (!active.empty()) {
        return mapped(active, [](const ActiveFilter &filter) {
            return Tag{filter.title + QStringLiteral("  ×"), translatedStringForTag("filters_remove", filter.title),
                       filter.remove};
        });
    }
    // A separate set of filters, restored just to get the titles. The real ones stay untouched
    // until a tap calls loadFilters().
    HotelFilters last;
    last.restore(HotelResults::lastFilters());
    QStringList titles;
    for (const ActiveFilter &filter : activeFilters(last))
        titles << filter.title;
    // Without any results there is nothing to filter, so the offer is left out too.
    if (titles.isEmpty() || !results.hasAnyResults())
        return {};
    const QString title = translatedStringForTag("filters_last_used", titles.join(listSeparator()));
    return {{title, title, [&results] { results.loadFilters(); }}};
}

void ActiveFiltersBar::reloadData()
{
    const std::vector<Tag> current = tags();
    QStringList titles;
    for (const Tag &tag : current)
        titles << tag.title;
    // exchange() stores the new titles and returns the old ones. If they are equal, the buttons
    // and the scroll position stay as they are.
    if (std::exchange(shown_, titles) != titles)
        show(current);
    setHidden(current.empty());
}

void ActiveFiltersBar::show(const std::vector<Tag> &tags)
{
    removeArrangedSubviews(*row_);
    for (const auto &[title, name, action] : tags) {
        const auto button = tagButton(title, name);
        button->onTap(action);
        row_->addArrangedSubview(button);
    }
    // The old offset could lie beyond the end of a shorter row.
    scroller_->setContentOffset({0, 0});
}
