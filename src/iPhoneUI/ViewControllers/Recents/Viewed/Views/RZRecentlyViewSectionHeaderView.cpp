/*
 * Builds the header above a section of viewed hotels: the city with a collapse button, and below
 * it the dates and guests with a button that resumes the search. The view keeps no state of its
 * own. It is given the collapsed flag and the two actions once, so a change of state needs a new
 * header, which the controller gets by reloading the section.
 */
#include "iPhoneUI/ViewControllers/Recents/Viewed/Views/RZRecentlyViewSectionHeaderView.h"

#include "Core/DataModel/Search/GuestTexts.h"
#include "Core/DataModel/Search/RZSearchOptions.h"
#include "Core/Localization/DisplayFormat.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Recents/RecentHotels.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

namespace {

std::shared_ptr<UILabel> headerLine(const QString &text, const UIFont &font, const QColor &color)
{
    auto label = styledLabel(text, font, color);
    // Long text may shrink to 80 percent of its font size to fit, so a size of 20 would go down to
    // 16 at the least.
    label->setMinimumScaleFactor(0.8);
    return label;
}

std::shared_ptr<UIButton> collapseButton(const QString &city, bool isCollapsed)
{
    // The chevron and the spoken label describe what a tap will do, not the present state: a
    // collapsed section points down and offers to expand.
    const QString glyph = isCollapsed ? "ricon-downchevron" : "ricon-upchevron";
    auto button = std::make_shared<UIButton>();
    button->setImage(iconImage(glyph, 20, resvanaBrightBlueColor()));
    button->setAccessibilityLabel(isCollapsed ? translatedStringForTag("recents_expand_city", city)
                                              : translatedStringForTag("recents_collapse_city", city));
    // A fixed size larger than the 20-point icon gives the finger more room.
    activate({button->width() == 44, button->height() == 32});
    return button;
}

std::shared_ptr<UIButton> continueButton()
{
    auto button = std::make_shared<UIButton>();
    showTranslation(*button, "resume_search");
    button->setTitleColor(resvanaBrightBlueColor01());
    button->titleLabel()->setFont(resvanaBodyMedium());
    button->setContentEdgeInsets({8, 8, 8, 12});
    // Keeps the button's title whole, so that the dates and guests beside it give way first.
    keepNaturalWidth(*button);
    return button;
}

} // namespace

RZRecentlyViewSectionHeaderView::RZRecentlyViewSectionHeaderView(const RZSearchOptions &search, bool isCollapsed,
                                                                 const Actions &actions)
{
    using enum UIStackViewAlignment;
    // A search without a destination falls back to an empty one, so the header is still built.
    const QString city = orEmpty(search.destination()).displayName();
    const auto title = headerLine(city, resvanaSystemEighteen(), resvanaNavyBlueColor());
    title->setAccessibilityTraits(TraitHeader);
    // Shows the dates that pricedDates returns for the search, so they must match those used for
    // the prices in the rows.
    const auto [checkin, checkout] = pricedDates(search);
    const auto dates = headerLine(datesInDisplayFormat(checkin, checkout), resvanaBody(), resvanaGrayColor01());
    const auto guests = headerLine(localizedDescriptionString(search.guestInfo()), resvanaBody(), resvanaGrayColor01());
    const auto collapse = collapseButton(city, isCollapsed), resume = continueButton();
    collapse->onTap(actions.didTapOnCollapse);
    resume->onTap(actions.didTapOnContinueSearch);

    setBackgroundColor(resvanaBrightBlueColor05());
    const auto lines =
        columnOf({rowOf({title, collapse}, 8, Center), rowOf({columnOf({dates, guests}, 2), resume}, 0, Center)});
    addConstrainedSubviews(*this, {lines});
    // Only the leading side has a margin of 12. The trailing side is flush, so the buttons reach
    // the header's edge. The lines sit 2 points above the middle: at a height of 86 their center
    // is at 41, not 43.
    activate({lines->leading() == leading() + 12, lines->trailing() == trailing(), lines->centerY() == centerY() - 2});
}
