/*
 * Offers a button for the hotel ID filter and one for the map area, each of which resets its
 * filter on a tap. The buttons are stored with their filters, and reloadData() goes through these
 * pairs to decide what is visible.
 */
#include "iPhoneUI/ViewControllers/Results/Filters/OtherFiltersSection.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Stores/Results/HotelResults.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Controls/UILabel.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

OtherFiltersSection::OtherFiltersSection(HotelResults &results)
    : FilterSection(results, translatedStringForTag("filters_others"))
{
    content_->setAlignment(UIStackViewAlignment::Leading);
    addButton("filters_unhide"_tag, results.filters().hotelID);
    addButton("filters_remove_area"_tag, results.filters().mapArea);
}

void OtherFiltersSection::addButton(TranslationTag title, HotelLocalFilter &filter)
{
    const auto button = std::make_shared<UIButton>(UIButtonType::System);
    showTranslation(*button, title);
    button->setTintColor(resvanaBrightBlueColor());
    button->titleLabel()->setFont(resvanaSubtitle());
    // The filter is captured by reference and must outlive the button. Saving comes after the
    // reset, so that the state without this filter is saved.
    button->onTap([this, &filter] {
        filter.reset();
        results_.saveFilters();
    });
    activate({button->height() >= 44});
    content_->addArrangedSubview(button);
    buttons_.emplace_back(button, &filter);
}

void OtherFiltersSection::reloadData()
{
    for (const auto &[button, filter] : buttons_)
        button->setHidden(!filter->isFiltering()
                          || (filter == &results_.filters().hotelID && !results_.hasHiddenHotels()));
    // Reads the flags that the loop has just set, so it must come after it.
    setHidden(std::ranges::all_of(buttons_, [](const auto &entry) { return entry.first->isHidden(); }));
}
