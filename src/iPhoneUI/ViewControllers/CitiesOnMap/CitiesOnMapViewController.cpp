/*
 * Shows pins for a country's biggest cities on a map and reports the city, or the set of cities,
 * that is chosen to a delegate. Each appearance clears the pins and requests cities for the
 * country as a whole; the answer is displayed and the map is fitted around it. From then on, a
 * movement of the map starts a one-second timer that requests cities for the visible region. The
 * flag initialLoad_ separates these two phases. For small countries, citiesInLocation_ also
 * gathers the IDs of the cities displayed so far. Call setCountry before the view appears, because
 * viewWillAppear reads the country for its texts and first request.
 */
#include "iPhoneUI/ViewControllers/CitiesOnMap/CitiesOnMapViewController.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Locating/ResvanaLocationManager.h"
#include "Core/Networking/LocationCalls/CitySearch.h"
#include "Core/Stores/Destinations/RZLocationHistory.h"
#include "Core/Support/GeographicHelpers.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Platform/Controls/UIActivityIndicatorView.h"
#include "Platform/Controls/UIBarBackground.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Controls/UIImageView.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Foundation/Clock.h"
#include "Platform/MapView/MKMapView.h"
#include "Platform/MapView/MKPinAnnotationView.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Buttons/RZRoundedRectButton.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "iPhoneUI/ViewControllers/CitiesOnMap/CityAnnotation.h"

#include <unordered_set>

// The limit passed with each city request, and also the number named in the hint above the map.
static constexpr int mostCities = 20;

CitiesOnMapViewController::CitiesOnMapViewController()
{
    // With no extended edges, the view isn't laid out beneath a container's navigation or tab bar,
    // which would cover this screen's own bar.
    setEdgesForExtendedLayout({});
}

// Looks the code up in a fixed set. The comparison is exact, so codes must be in lower case: "mt"
// is found, "MT" would not be.
bool CitiesOnMapViewController::shouldViewAllCitiesForSmallCountries(const Country &country)
{
    static const std::unordered_set<QString> smallCountries{
        "ad", "ag", "ai", "as", "aw", "bb", "bh", "bi", "bm", "bn", "bs", "ck", "cw", "dj", "dm", "fj",
        "fk", "fm", "fo", "gd", "gm", "gq", "gu", "ht", "jm", "ki", "kn", "kw", "ky", "lc", "li", "mc",
        "mf", "ms", "mt", "mu", "mv", "nc", "nf", "nu", "pm", "pr", "pw", "qa", "sc", "sg", "sm", "sv",
        "sx", "sz", "tc", "tl", "to", "tt", "tv", "vg", "vi", "vu", "wf", "ws", "xk"};
    return smallCountries.contains(country.countryCode().code());
}

// Touches no views, so it can be called before the view is loaded. A null country is accepted and
// counts as not small. The pins and texts of an earlier country stay until the next
// viewWillAppear.
void CitiesOnMapViewController::setCountry(const std::shared_ptr<const Country> &country)
{
    country_ = country;
    initialLoad_ = true;
    const bool isSmall = country && shouldViewAllCitiesForSmallCountries(*country);
    // A fresh collection for each country, so that IDs gathered for the previous one don't end up
    // in this selection. Whether it is null later decides if the button for all cities appears.
    citiesInLocation_ = isSmall ? std::make_shared<RZCitiesInLocation>(*country) : nullptr;
}

unsigned CitiesOnMapViewController::supportedInterfaceOrientations() const
{
    return UIInterfaceOrientationMaskPortrait;
}

// Layout

void CitiesOnMapViewController::loadView()
{
    mapView_ = std::make_shared<MKMapView>();
    btnBack_ = std::make_shared<UIButton>(UIButtonType::System);
    btnCountry_ = std::make_shared<UIButton>();
    numberOfCities_ = std::make_shared<UILabel>();
    tapToSeeAll_ = std::make_shared<UILabel>();
    loadingAnnotationsIndicator_ = std::make_shared<UIActivityIndicatorView>(UIActivityIndicatorViewStyle::Gray);
    setView(std::make_shared<UIView>(QRectF(0, 0, 320, 460)));
    view()->setBackgroundColor(Qt::white);
    // The subviews and the root view must exist by now, because the constraints refer to them.
    arrange();

    mapView_->setDelegate(this);
    btnBack_->onTap([this] { dismiss(); });
}

void CitiesOnMapViewController::arrange()
{
    const auto bar = std::make_shared<UIBarBackground>(UIBarBackground::Hairline::BelowBar);
    const auto hints = std::make_shared<UIView>();
    hints->setBackgroundColor(colorWithHexColor(0xffffff, 0.88f));
    btnBack_->titleLabel()->setFont(resvanaSystemSeventeen());
    btnCountry_->titleLabel()->setFont(resvanaBoldParagraph());
    numberOfCities_->setFont(resvanaBodyBold());
    tapToSeeAll_->setFont(resvanaBody());
    btnCountry_->titleLabel()->setShadowColor(Qt::white);
    btnCountry_->titleLabel()->setShadowOffset({});
    btnCountry_->setTitleColor(resvanaNavyBlueColor());
    numberOfCities_->setTextColor(resvanaGrayColor01());
    tapToSeeAll_->setTextColor(resvanaGrayColor01());
    for (const auto &hint : {numberOfCities_, tapToSeeAll_}) {
        hint->setTextAlignment(TextAlignment::Center);
        hint->setNumberOfLines(0);
    }

    addConstrainedSubviews(
        *view(),
        {mapView_, bar, hints, btnBack_, btnCountry_, loadingAnnotationsIndicator_, numberOfCities_, tapToSeeAll_});
    constexpr double barHeight = 44, margin = 16;
    // The country's name is centred in the bar, but the two inequalities keep it 8 points away
    // from the back button and the activity indicator, so a long name can't run into them. The
    // hints lie over the top of the map. Their height isn't fixed: it follows from the two labels
    // plus 8 points above and below, so it grows when a translation wraps onto more lines.
    activate({
        bar->top() == view()->top(),
        bar->leading() == view()->leading(),
        bar->trailing() == view()->trailing(),
        bar->height() == barHeight,
        btnBack_->leading() == bar->leading() + margin,
        btnBack_->centerY() == bar->centerY(),
        btnBack_->height() == barHeight,
        btnCountry_->centerX() == bar->centerX(),
        btnCountry_->centerY() == bar->centerY(),
        btnCountry_->leading() >= btnBack_->trailing() + margin / 2,
        btnCountry_->trailing() <= loadingAnnotationsIndicator_->leading() - margin / 2,
        loadingAnnotationsIndicator_->trailing() == bar->trailing() - margin,
        loadingAnnotationsIndicator_->centerY() == bar->centerY(),

        mapView_->top() == bar->bottom(),
        mapView_->leading() == view()->leading(),
        mapView_->trailing() == view()->trailing(),
        mapView_->bottom() == view()->bottom(),
        hints->top() == bar->bottom(),
        hints->leading() == view()->leading(),
        hints->trailing() == view()->trailing(),
        hints->bottom() == tapToSeeAll_->bottom() + margin / 2,
        numberOfCities_->top() == hints->top() + margin / 2,
        numberOfCities_->leading() == hints->leading() + margin,
        numberOfCities_->trailing() == hints->trailing() - margin,
        tapToSeeAll_->top() == numberOfCities_->bottom(),
        tapToSeeAll_->leading() == hints->leading() + margin,
        tapToSeeAll_->trailing() == hints->trailing() - margin,
    });
}

void CitiesOnMapViewController::showTexts()
{
    btnCountry_->setTitle(orEmpty(country_).string());
    showTranslation(*btnBack_, "back");
    // Names the request's limit of 20 rather than the number of pins on the map, so it needs no
    // update when cities arrive.
    numberOfCities_->setText(pluralizedStringForTag("n_cities_displayed", mostCities));
    showTranslation(*tapToSeeAll_, "zoom_to_see_more");
}

void CitiesOnMapViewController::languageDidChange()
{
    showTexts();
    // The button's title is set when its bar is built, so a bar that is showing is replaced.
    // Hiding it first matters, because showViewAllCitiesButton does nothing while a bar exists.
    if (allCitiesBar_) {
        hideViewAllCitiesButton();
        showViewAllCitiesButton();
    }
}

void CitiesOnMapViewController::showViewAllCitiesButton()
{
    // Each appearance of the screen gets here, and a second bar would cover the first one, which
    // could then no longer be removed through allCitiesBar_.
    if (allCitiesBar_)
        return;
    const auto image = std::make_shared<UIImageView>(UIImage::named("BGD_buttonbar").stretchable(3, 0));
    const auto button = std::make_shared<RZRoundedRectButton>(Qt::white, resvanaBrightBlueColor());
    button->titleLabel()->setFont(resvanaTitleMedium());
    button->titleLabel()->setMinimumScaleFactor(0.5);
    showTranslation(*button, "ios_disambiguation_view_all_cities");
    button->onTap([this] { chooseAllCities(); });
    allCitiesBar_ = std::make_shared<UIView>();
    addFillingSubview(*allCitiesBar_, image);
    addConstrainedSubviews(*allCitiesBar_, {button});
    addConstrainedSubviews(*view(), {allCitiesBar_});
    // The button sits 4 points above the bottom of the bar. With 36 of the bar's 44 points taken
    // by the button, 4 are left above it as well.
    activate({
        allCitiesBar_->leading() == view()->leading(),
        allCitiesBar_->trailing() == view()->trailing(),
        allCitiesBar_->bottom() == view()->bottom(),
        allCitiesBar_->height() == 44,
        button->centerX() == allCitiesBar_->centerX(),
        button->bottom() == allCitiesBar_->bottom() - 4,
        button->width() == 280,
        button->height() == 36,
    });
}

void CitiesOnMapViewController::hideViewAllCitiesButton()
{
    // Clears the member and removes the view in one step, so a repeated call finds null and does
    // nothing.
    if (const auto bar = std::exchange(allCitiesBar_, nullptr))
        bar->removeFromSuperview();
}

// Lifecycle

void CitiesOnMapViewController::viewWillAppear(bool animated)
{
    UIViewController::viewWillAppear(animated);
    GoogleAnalyticsHelper::trackScreen("Destination Cities Map View");
    showTexts();
    // The user's position is requested only if location services are on and this app may use them.
    // viewDidDisappear turns it off again.
    mapView_->setShowsUserLocation(ResvanaLocationManager::locationServicesEnabled()
                                   && ResvanaLocationManager::locationServicesAllowed());
    EventLog::skrell("open_country_map_view");
    // Removes the pins of the last appearance, which may belong to another country, before the new
    // request starts. They would otherwise stay on the map until an answer arrives, or longer if
    // the request fails.
    displayCities({});
    loadCitiesInitial(true);
    // Decided at each appearance, because the controller can be given another country between two
    // of them.
    citiesInLocation_ ? showViewAllCitiesButton() : hideViewAllCitiesButton();
}

void CitiesOnMapViewController::viewDidDisappear(bool animated)
{
    UIViewController::viewDidDisappear(animated);
    // A timer still waiting would otherwise start a request for a map that has gone from the
    // screen.
    updateTimer_.end();
    mapView_->setShowsUserLocation(false);
}

bool CitiesOnMapViewController::accessibilityPerformEscape()
{
    dismiss();
    return true;
}

void CitiesOnMapViewController::dismiss()
{
    if (delegate_)
        delegate_->didCancelCitiesOnMapViewController(*this);
}

// Cities

void CitiesOnMapViewController::loadCitiesInitial(bool initial)
{
    // The flag is only raised here, never lowered: didLoadCities lowers it once cities have
    // arrived. A failed first request therefore leaves it set.
    if (initial)
        initialLoad_ = true;
    // A default region stands for no restriction to a part of the map, so the first request covers
    // the country. Later ones pass the region that is visible when the timer fires. A missing
    // country is replaced by an empty one rather than dereferenced.
    search_ = biggestCitiesInCountry(orEmpty(country_).countryCode(), mostCities,
                                     initial ? MKCoordinateRegion() : mapView_->region(), DispatchQueue::main(),
                                     [this](const auto &cities, const Error &error) { didLoadCities(cities, error); });
    // Without a running request no answer would come to stop the indicator again.
    if (search_)
        loadingAnnotationsIndicator_->startAnimating();
}

void CitiesOnMapViewController::didLoadCities(const Cities &cities, const Error &error)
{
    // Comes before the error check, so that the indicator also stops after a failure.
    loadingAnnotationsIndicator_->stopAnimating();
    // Keep the current cities on a network error; the next map movement retries.
    if (error)
        return;
    displayCities(cities);
    // The flag is lowered before the map is fitted. Fitting moves the map, and the movement it
    // reports must no longer count as part of the first load. Later answers skip this block, so
    // the map doesn't jump while the user explores it.
    if (std::exchange(initialLoad_, false)) {
        fitCities();
        updateTimer_.end(); // only the user's movements load cities
    }
}

// Searches the pins now on the map by city ID, not by pointer, since each answer can bring new
// objects for the same cities. A city without a pin gets a new one with its number of hotels as
// the subtitle.
std::shared_ptr<CityAnnotation> CitiesOnMapViewController::annotationFor(const std::shared_ptr<const City> &city) const
{
    const auto known =
        std::ranges::find(annotations_, city->ID(), [](const auto &annotation) { return annotation->city()->ID(); });
    if (known != annotations_.end())
        return *known;
    return std::make_shared<CityAnnotation>(city, pluralizedStringForTag("n_hotels", city->nr_hotels()));
}

// Reuses the pins of cities that are still shown, which keeps their callouts open.
void CitiesOnMapViewController::displayCities(const Cities &cities)
{
    // Built beside annotations_, which has to keep the old pins until the end: annotationFor
    // searches them, and the loop below compares against them. With pins for A and B and an answer
    // of B and C, B keeps its pin, A is removed and C gets a new pin.
    std::vector<std::shared_ptr<CityAnnotation>> annotations;
    for (const auto &city : cities) {
        // IDs are added and not taken away when a pin disappears, so the choice of all cities also
        // covers those seen in earlier regions.
        if (citiesInLocation_)
            citiesInLocation_->addCityId(city->ID());
        annotations.push_back(annotationFor(city));
    }
    for (const auto &annotation : annotations_) {
        if (std::ranges::find(annotations, annotation) == annotations.end())
            mapView_->removeAnnotation(annotation);
    }
    mapView_->addAnnotations({annotations.begin(), annotations.end()});
    annotations_ = std::move(annotations);
}

void CitiesOnMapViewController::fitCities()
{
    // Without pins there is nothing to fit, for example when a country has no cities in the
    // answer, and the map stays where it is.
    if (annotations_.empty())
        return;
    mapView_->setRegion(coordinateRegionFittingAnnotations(annotations_, mapView_->region()));
    // Sets the rectangle just reached once more, now with padding, so it must follow setRegion.
    // The padding zooms out a little and keeps the pins away from the edges. The top gets 100
    // points instead of 40 because the hints cover that part of the map.
    mapView_->setVisibleMapRect(mapView_->visibleMapRect(), {.top = 100, .left = 40, .bottom = 40, .right = 40});
}

void CitiesOnMapViewController::mapViewRegionDidChange(MKMapView &, bool)
{
    // While the country's cities are loading, movements are ignored, as a new request would take
    // the place of the one that fits the map. If that request has failed, search_ is empty and a
    // movement does start the timer.
    const bool isLoadingCountry = initialLoad_ && search_;
    // Each movement replaces the timer, so a series of movements leads to one request, a second
    // after the last. initialLoad_ is read when the timer fires, not when it is set: after a
    // failed first load the retry covers the country again, otherwise the visible region.
    if (!isLoadingCountry)
        updateTimer_ = Clock::after(1, [this] { loadCitiesInitial(initialLoad_); });
}

std::shared_ptr<MKAnnotationView>
CitiesOnMapViewController::mapViewViewForAnnotation(MKMapView &map, const std::shared_ptr<MKAnnotation> &annotation)
{
    const auto city = std::dynamic_pointer_cast<CityAnnotation>(annotation);
    // Other annotations, such as the user's position, get the map's standard view when null is
    // returned.
    if (!city)
        return nullptr;
    const QString identifier = "cityAnnotation";
    auto pin = map.dequeueReusableAnnotationView(identifier);
    // A recycled pin already has its callout button and needs only the new annotation. The button
    // has no action of its own, since the map reports taps on it through
    // mapViewCalloutAccessoryControlTapped.
    if (pin) {
        pin->setAnnotation(annotation);
    } else {
        pin = std::make_shared<MKPinAnnotationView>(annotation, identifier);
        pin->setCanShowCallout(true);
        const auto choose = std::make_shared<UIButton>(QRectF(0, 0, 44, 35));
        choose->setImage(UIImage::named("btn_zoom"));
        pin->setRightCalloutAccessoryView(choose);
    }
    // Set for recycled pins too, because the label contains the city's name and would otherwise
    // still announce the previous city.
    pin->rightCalloutAccessoryView()->setAccessibilityLabel(
        translatedStringForTag("ios_spotlight_ufi_lp_search", annotation->title()));
    return pin;
}

// Selection

void CitiesOnMapViewController::mapViewCalloutAccessoryControlTapped(MKMapView &, MKAnnotationView &view, UIControl &)
{
    const auto annotation = std::dynamic_pointer_cast<CityAnnotation>(view.annotation());
    if (!annotation)
        return;
    // The city enters the history even when there is no delegate to receive it.
    RZLocationHistory::instance()->saveLocation(*annotation->city());
    if (delegate_)
        delegate_->citiesOnMapViewControllerDidSelectCity(*this, annotation->city());
    EventLog::skrell("destination_set_via_country_map");
}

// Reached through the button that exists only for small countries, which is why country_ and
// citiesInLocation_ are used without a null check. Here the history is written only if a delegate
// takes the selection.
void CitiesOnMapViewController::chooseAllCities()
{
    GoogleAnalyticsHelper::trackEvent("sr_view_all_cities_tapped", "Cities On Map View",
                                      QString::number(country_->ID()));
    if (!delegate_)
        return;
    // A copy, so that the selection doesn't change when the map loads more cities.
    const auto chosen = std::make_shared<const RZCitiesInLocation>(*citiesInLocation_);
    RZLocationHistory::instance()->saveLocation(*chosen);
    delegate_->citiesOnMapViewControllerDidSelectLocation(*this, chosen);
}
