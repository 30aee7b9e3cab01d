/*
 * Builds the header of the explore table: a greeting and an explanation on navy, a search field
 * under them if one is asked for, and the favourites' progress at the end. The constructor lays
 * everything out once and ties the explanation to its translated text. The greeting has no text
 * until greet is called, so the owner has to call it once after making the header.
 */
#include "iPhoneUI/ViewControllers/Discovery/Explore/ExploreHeader.h"

#include "Core/Localization/ReactiveStrings.h"
#include "Platform/TextInput/UISearchBar.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "iPhoneUI/ViewControllers/Discovery/Explore/FavoritesProgressView.h"

ExploreHeader::ExploreHeader(bool hasSearch)
    : hello_(styledLabel(resvanaHeading3Light(), Qt::white, 0)),
      explanation_(styledLabel(resvanaSubtitle(), resvanaNavyBlueColor04(), 0)),
      searchBar_(hasSearch ? std::make_shared<UISearchBar>() : nullptr),
      progress_(std::make_shared<FavoritesProgressView>())
{
    constexpr double margin = 16;
    hello_->setAccessibilityTraits(TraitHeader);
    RV::bind<&UILabel::setText>(explanation_, reactiveExploreCheckOutExplanationText());
    std::vector<std::shared_ptr<UIView>> greeting{hello_, explanation_};
    if (searchBar_) {
        searchBar_->setSearchBarStyle(UISearchBarStyle::Minimal);
        searchBar_->setBackgroundColor(Qt::white);
        searchBar_->layer()->setCornerRadius(4);
        greeting.push_back(withMargins(searchBar_, {10, 0, 0, 0}));
    }
    // The card overlaps the lower end of the navy background.
    const auto sky = std::make_shared<UIView>();
    sky->setBackgroundColor(resvanaNavyBlueColor());
    const auto texts = columnOf(greeting, 4);
    const std::shared_ptr<UIView> &content = contentView();
    // The navy goes first, because later subviews are drawn over earlier ones.
    addConstrainedSubviews(*content, {sky, texts, progress_});
    // The navy reaches this far above the header, so that pulling the table down shows more of it
    // instead of the table's own background.
    constexpr double pulledDown = 800;
    activate({
        sky->leading() == content->leading(),
        sky->trailing() == content->trailing(),
        sky->top() == content->top() - pulledDown,
        sky->bottom() == progress_->centerY(),
        texts->leading() == content->leading() + margin,
        texts->trailing() == content->trailing() - margin,
        texts->top() == content->top() + margin,
        progress_->leading() == texts->leading(),
        progress_->trailing() == texts->trailing(),
        progress_->top() == texts->bottom() + margin,
        progress_->bottom() == content->bottom() - 4,
    });
}

// An empty name picks the greeting without one, so a missing first name leaves no hole in the
// sentence.
void ExploreHeader::greet(const QString &name)
{
    RV::bind<&UILabel::setText>(
        hello_, name.isEmpty() ? reactiveExploreHelloText() : reactiveExploreHelloNameText(RV::constant(name)));
}
