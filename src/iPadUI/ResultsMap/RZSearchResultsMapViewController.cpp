/*
 * Lays a loading badge and a column of buttons over the results map and keeps them in step with
 * the shared HotelResults. viewDidLoad() builds the layout once. After that, showResults() is the
 * single place that reads the loading state and the drawn area and passes them on to the badge,
 * the buttons and the map. Taps on the buttons go to the delegate, and nothing changes here until
 * showResults() runs again.
 */
#include "iPadUI/ResultsMap/RZSearchResultsMapViewController.h"

#include "Core/Localization/RZSettings.h"
#include "Core/Stores/Results/HotelResults.h"
#include "Platform/Controls/UIActivityIndicatorView.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Buttons/RZBlackButton.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "iPadUI/ResultsMap/NewHotelMapView.h"

// The views exist from here on, so mapView() can be used before viewDidLoad().
RZSearchResultsMapViewController::RZSearchResultsMapViewController(
    Weak<RZSearchResultsMapViewControllerDelegate> delegate)
    : delegate_(std::move(delegate)), mapView_(std::make_shared<NewHotelMapView>()),
      loadingView_(std::make_shared<UIView>()),
      downloadingAllHotelsLabel_(styledLabel(resvanaBodyMedium(), Qt::white, 0)),
      btnMapOptions_(std::make_shared<RZBlackButton>()), mapDrawButton_(std::make_shared<RZBlackButton>()),
      mapClearDrawingButton_(std::make_shared<RZBlackButton>())
{
}

void RZSearchResultsMapViewController::viewDidLoad()
{
    arrange();
    configureButtons();
    languageDidChange();
    // Even while more batches are loading, the map starts where the first one is.
    mapView_->setupAnnotations();
    // While batches are still loading, this takes the hotel pins off again, but the map keeps the
    // region it was just given.
    showResults();
}

void RZSearchResultsMapViewController::arrange()
{
    constexpr double margin = 16, buttonHeight = 44;
    showTranslation(*downloadingAllHotelsLabel_, "downloading_all_hotels");
    const auto spinner = std::make_shared<UIActivityIndicatorView>();
    spinner->startAnimating();
    loadingView_->setBackgroundColor(QColor(0, 0, 0, 190));
    loadingView_->layer()->setCornerRadius(7);
    // Touches on the badge go through to the map below.
    loadingView_->setUserInteractionEnabled(false);
    addFillingSubview(*loadingView_, rowOf({spinner, downloadingAllHotelsLabel_}, 10), {12, 16, 12, 16});

    const auto buttons =
        columnOf({mapDrawButton_, mapClearDrawingButton_, btnMapOptions_}, 8, UIStackViewAlignment::Trailing);
    addFillingSubview(*view(), mapView_);
    // Added after the map, so that they lie above it.
    addConstrainedSubviews(*view(), {loadingView_, buttons});
    activate({
        loadingView_->centerX() == view()->centerX(),
        loadingView_->centerY() == view()->centerY(),
        loadingView_->leading() >= view()->leading() + margin,
        buttons->top() == view()->top() + margin,
        buttons->trailing() == view()->trailing(),
        btnMapOptions_->width() == buttonHeight,
    });
    // Just below required, so that the column can collapse a hidden button without conflicting
    // constraints.
    for (const auto &button : buttons->arrangedSubviews())
        activate({(button->height() == buttonHeight).withPriority(UILayoutPriorityRequired - 1)});
}

void RZSearchResultsMapViewController::configureButtons()
{
    mapDrawButton_->setImage(UIImage::named("mapsDrawIcon"));
    mapClearDrawingButton_->setImage(UIImage::named("mapsClearIcon"));
    btnMapOptions_->setImage(UIImage::named("mapOptionsIcon"));
    for (const auto &button : {btnMapOptions_, mapDrawButton_, mapClearDrawingButton_})
        button->titleLabel()->setFont(resvanaBodyMedium());
    showTranslation(*mapDrawButton_, "draw_button");
    showTranslation(*mapClearDrawingButton_, "clear_drawing_button");
    // This button has only an icon, so a screen reader needs a text for it.
    setAccessibilityText(*btnMapOptions_, "map_options");
    mapDrawButton_->onTap([this] { delegate_->searchResultsMapDrawOnMap(); });
    mapClearDrawingButton_->onTap([this] { delegate_->searchResultsMapClearDrawing(); });
    btnMapOptions_->onTap([this] { delegate_->searchResultsMapShowOptions(btnMapOptions_); });
}

void RZSearchResultsMapViewController::showResults()
{
    HotelResults &results = HotelResults::instance();
    const HotelFilterMapArea &area = results.filters().mapArea;
    const bool isLoading = results.isLoading();
    loadingView_->setHidden(!isLoading);
    // At most one of these two buttons shows: neither while loading, the clear button with a drawn
    // area, and otherwise the draw button.
    mapDrawButton_->setHidden(isLoading || area.isFiltering());
    mapClearDrawingButton_->setHidden(isLoading || !area.isFiltering());
    mapView_->selectMapArea(area.polygon());
    // Uses the value read above, so that the badge, the buttons and the pins agree.
    if (isLoading)
        mapView_->resetMap();
    else
        mapView_->setupAnnotations();
}

// viewDidLoad() calls this too, which gives the buttons their first corners. In a right-to-left
// language the trailing edge is the left one, so the right corners are rounded.
void RZSearchResultsMapViewController::languageDidChange()
{
    mapView_->languageChanged();
    // The buttons stand at the map's trailing edge.
    const unsigned leadingCorners =
        RZSettings::shared()->isRTL() ? RZCornerTopRight | RZCornerBottomRight : RZCornerTopLeft | RZCornerBottomLeft;
    for (const auto &button : {btnMapOptions_, mapDrawButton_, mapClearDrawingButton_})
        button->setRoundedCorners(leadingCorners);
}
