/*
 * Provides the bar with the filter button, whose title and background follow the number of active
 * filters in the shared hotel results. A tap presents the filter list in a navigation controller
 * on the given screen. The bar can also point at its button with a speech bubble, either to
 * suggest filtering or to recall that filters are active.
 */
#include "iPhoneUI/ViewControllers/Results/Filters/ResultsFilterBar.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Stores/Results/HotelResults.h"
#include "Platform/Containers/Navigation/UINavigationItem.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Storage/UserDefaults.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Bubbles/SpeechBubble.h"
#include "UI/DesignSystem/Buttons/BarButtons.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Presentation/ResvanaNavigationController.h"
#include "iPhoneUI/ViewControllers/Results/Filters/RZInLineFiltersViewController.h"

// Set when the filters are opened or the hint is suggested, and either keeps the suggestion from
// coming again.
static const QString knowsFiltersKey = QStringLiteral("filter_hint_shown");

// The name filter has its own field above the list.
static int numberOfListedFilters()
{
    HotelResults &results = HotelResults::instance();
    const auto isListed = [&](const HotelLocalFilter *filter) {
        // Hidden properties count only if there are some in these results. With a name, a price
        // and a hotel ID filter that hides nothing here, the number is 1.
        return filter->filterType() == HotelFilterType::HotelID ? results.hasHiddenHotels()
                                                                : filter->filterType() != HotelFilterType::Name;
    };
    return int(std::ranges::count_if(results.filters().active(), isListed));
}

QString filterButtonTitle()
{
    const int count = numberOfListedFilters();
    const QString title = translatedStringForTag("filter");
    // Two filters give the translated word followed by "(2)"; without any, the word stands alone.
    return count == 0 ? title : QStringLiteral("%1 (%2)").arg(title).arg(count);
}

ResultsFilterBar::ResultsFilterBar(Weak<UIViewController> screen)
    : screen_(std::move(screen)), button_(std::make_shared<UIButton>(UIButtonType::System)), buttons_(rowOf({})),
      resultsChanges_(NotificationCenter::observe(HotelResultsDidChangeRelevantNotification, &HotelResults::instance(),
                                                  [this](const Notification &) { showTitle(); }))
{
    button_->onTap([this] { showFilters(); });
    addFillingSubview(*this, buttons_);
    addButton(button_);
}

void ResultsFilterBar::addButton(const std::shared_ptr<UIButton> &button)
{
    button->setTintColor(Qt::white);
    button->titleLabel()->setFont(resvanaBoldBubble());
    button->titleLabel()->setMinimumScaleFactor(0.7);
    button->setContentEdgeInsets({0, 8, 0, 8});
    buttons_->addArrangedSubview(button);
    // The filter button is left out, since it would be compared with itself. A priority just below
    // high lets stronger constraints win over equal widths.
    if (button != button_) // equally wide, unless a title needs more
        activate({(button->width() == button_->width()).withPriority(UILayoutPriorityDefaultHigh - 1)});
    showTitle();
}

void ResultsFilterBar::showTitle()
{
    button_->setTitle(filterButtonTitle());
    // Uses the same number as the title, so colour and count agree.
    setBackgroundColor(numberOfListedFilters() == 0 ? resvanaNavyBlueColor() : resvanaBrightBlueColor01());
}

void ResultsFilterBar::showFilters()
{
    // The screen is held weakly and may be gone by the time of the tap.
    if (!screen_)
        return;
    hideHint();
    UserDefaults::standard()->set(knowsFiltersKey, true);
    const auto filters = std::make_shared<RZInLineFiltersViewController>(HotelResults::instance());
    // Shared by the Done button and the list's own button, so both log the filters that were in
    // force at closing and then dismiss.
    const auto close = guarded(this, [this] {
        HotelResults::instance().eventLogCurrentFilters();
        screen_->dismissViewController(true);
    });
    filters->setClose(close);
    navigationItem(*filters).setLeftBarButtonItem(doneBarButton(close));
    screen_->presentViewController(std::make_shared<ResvanaNavigationController>(filters), true);
}

void ResultsFilterBar::suggestFiltering()
{
    // Someone who already filters, or has opened the list before, needs no suggestion.
    if (HotelResults::instance().isFiltered() || UserDefaults::standard()->object(knowsFiltersKey).toBool())
        return;
    UserDefaults::standard()->set(knowsFiltersKey, true);
    showHint(translatedStringForTag("filters_hint"), 6);
}

void ResultsFilterBar::pointOutActiveFilters()
{
    // Not tied to the stored key, so unlike the suggestion this can appear repeatedly.
    if (numberOfListedFilters() > 0)
        showHint(translatedStringForTag("reload_hidden_hotels_tip"), 3);
}

void ResultsFilterBar::showHint(const QString &text, double seconds)
{
    // The bubble is placed in the superview, so there has to be one.
    if (!superview())
        return;
    const SpeechBubbleStyle look{.cornerRadius = 5, .verticalPadding = 5, .pointLocation = 270, .delay = seconds};
    hint_ = std::make_shared<SpeechBubble>(button_->bounds().width() - 12, text, true, look);
    // Points at the middle of the filter button, at the top edge of the bar. The bar's frame is in
    // the superview's coordinates, as the bubble is.
    hint_->showInView(*superview(), this, {button_->center().x(), frame().top()});
}

void ResultsFilterBar::hideHint()
{
    if (hint_)
        hint_->hide();
}
