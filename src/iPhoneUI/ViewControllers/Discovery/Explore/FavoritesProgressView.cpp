/*
 * Shows how many favourites the user has visited, as a sentence and as a bar, or an invitation to
 * start while there are none. The constructor builds the card without texts, and refresh fills it
 * from DestinationFavorites. The view doesn't observe the favourites itself, so its owner has to
 * call refresh after each change.
 */
#include "iPhoneUI/ViewControllers/Discovery/Explore/FavoritesProgressView.h"

#include "Core/Discovery/DestinationFavorites.h"
#include "Core/Localization/RightToLeftText.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/ViewUtilities/LayerEffects.h"

static constexpr double barHeight = 4;

// No visits get a sentence of their own, which also covers an empty list. Otherwise each number is
// put into its own plural form first, since the two can differ, as in 1 of 5.
QString favoritesProgressText()
{
    const DestinationFavorites &favorites = *DestinationFavorites::instance();
    const int visited = favorites.visitedCount(), all = int(favorites.favorites().size());
    if (visited == 0)
        return translatedStringForTag("ios_dest_not_seen_any_of_favorites");
    return translatedStringForTag("ios_dest_been_to_x_destinations",
                                  pluralizedStringForTag("ios_dest_been_to_x_destinations_part1", visited),
                                  pluralizedStringForTag("ios_dest_been_to_x_destinations_part2", all));
}

FavoritesProgressView::FavoritesProgressView()
    : title_(styledLabel(resvanaTitleMedium(), resvanaGrayColor01(), 0)),
      details_(styledLabel(resvanaBody(), resvanaGrayColor(), 0)), track_(std::make_shared<UIView>()),
      bar_(std::make_shared<UIView>())
{
    setBackgroundColor(Qt::white);
    showAsCard(*this);
    const auto heart = labelWithCustomFont(resvanaFontWithSize(26), "ricon-heart", resvanaRedColor02());
    keepNaturalWidth(*heart);
    track_->setBackgroundColor(resvanaGrayColor04());
    track_->layer()->setCornerRadius(barHeight / 2);
    bar_->setBackgroundColor(resvanaGreenColor02());
    bar_->layer()->setCornerRadius(barHeight / 2);
    addConstrainedSubviews(*track_, {bar_});
    // A width of 0 to begin with, so that the first refresh already has a constraint to switch
    // off.
    progress_ = bar_->width() == 0;
    activate({track_->height() == barHeight, bar_->leading() == track_->leading(), bar_->top() == track_->top(),
              bar_->height() == barHeight, progress_});
    const auto row = rowOf({heart, columnOf({title_, details_, track_}, 6)}, 14, UIStackViewAlignment::Center);
    // The contents take no touches, so a tap on them reaches the control itself.
    row->setUserInteractionEnabled(false);
    addFillingSubview(*this, row, {14, 14, 14, 14});
}

void FavoritesProgressView::refresh()
{
    const DestinationFavorites &favorites = *DestinationFavorites::instance();
    const bool isEmpty = favorites.favorites().empty();
    title_->setText(translatedStringForTag(isEmpty ? "ios_dest_start_your_adventure"_tag : "ios_dest_what_next"_tag));
    details_->setText(isEmpty ? translatedStringForTag("ios_dest_recommend_favorites_subtitle")
                              : favoritesProgressText());
    track_->setHidden(isEmpty);
    // The old width has to go before the new one is activated, as the two would contradict each
    // other.
    progress_->setActive(false);
    // An empty list is caught first to avoid dividing by zero. With 2 of 5 visited the share is
    // 0.4, and the bar takes 0.4 of the track's width.
    const double share = isEmpty ? 0 : double(favorites.visitedCount()) / double(favorites.favorites().size());
    progress_ = bar_->width() == track_->width() * share;
    progress_->setActive(true);
}

void FavoritesProgressView::stateChanged()
{
    setAlpha(isHighlighted() ? 0.75 : 1);
}

QString FavoritesProgressView::defaultAccessibilityLabel() const
{
    return title_->text() + listSeparator() + details_->text();
}
