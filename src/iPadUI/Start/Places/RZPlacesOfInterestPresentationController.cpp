/*
 * Fills a strip of cards with three groups: active stays, recent searches and top destinations.
 * Changed searches or stays, or the downloaded destinations, update the lists held here, and
 * updatePresentationSubviews() then reloads the strip, which asks back for counts, titles and
 * newly built cards. A tap returns as an index into the same lists: a stay goes to the delegate,
 * while a search or destination is first written to the current Resvana. prepareToShow() starts
 * the observation and prepareToHide() ends it, so calls should come in pairs.
 */
#include "iPadUI/Start/Places/RZPlacesOfInterestPresentationController.h"

#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/DataModel/Locations/City.h"
#include "Core/DataModel/Locations/Databases/CitiesDB.h"
#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Localization/DisplayFormat.h"
#include "Core/Localization/NumberText.h"
#include "Core/Localization/RZSettings.h"
#include "Core/Localization/RightToLeftText.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Photos/Locations/LocationImageProvider.h"
#include "Core/Stores/Destinations/PopularDestinationsService.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Trips/Trips.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Controls/UIImageView.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DateViews/RZPlaceOfInterestNewDesignView.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Presentation/Arrangement/RZGenericContainerView.h"
#include "UI/Presentation/Scrolling/RZSeriesViewGalleryLayout.h"
#include "iPadUI/Start/Places/RZPlaceOfInterestView.h"

static constexpr double groupTitleHeight = 20;
// One title above one row of cards: 20 + 194 = 214.
static constexpr double stripHeight = groupTitleHeight + RZPlaceOfInterestView::defaultSize.height();
static constexpr size_t mostTopDestinations = 6;

// Makes the card a single element for screen readers, which then read the joined texts instead of
// stopping at each label inside.
static void exposeAsButton(UIView &card, const QStringList &texts)
{
    card.setIsAccessibilityElement(true);
    card.setAccessibilityTraits(TraitButton);
    card.setAccessibilityLabel(texts.join(listSeparator()));
}

// The built-in top destinations fill the strip until a download replaces them.
RZPlacesOfInterestPresentationController::RZPlacesOfInterestPresentationController(
    Weak<RZPlacesOfInterestDelegate> delegate)
    : delegate_(std::move(delegate)), seriesView_(std::make_shared<RZSeriesView>(QRectF(0, 0, 0, stripHeight))),
      allStaysButton_(std::make_shared<UIButton>()), topDestinations_(CitiesDB::instance().defaultTopDestinations())
{
    allStaysButton_->setBackgroundColor(Qt::white);
    allStaysButton_->setTitleColor(resvanaBrightBlueColor(), StateNormal);
    allStaysButton_->titleLabel()->setFont(resvanaSystemSeventeen());
    allStaysButton_->titleLabel()->setNumberOfLines(0);
    allStaysButton_->onTap([this] {
        if (delegate_)
            delegate_->didSelectAllStays(allStaysButton_);
    });
    const auto layout = std::make_shared<RZSeriesViewGalleryLayout>();
    layout->elementSize = RZPlaceOfInterestView::defaultSize;
    layout->minimumHorizontalElementOffset = 5;
    layout->groupInsets = {0, 16, 0, 10};
    // Must agree with stripHeight, which leaves exactly this much room above the cards.
    layout->headerHeight = groupTitleHeight;
    layout->setConfigurator(this);
    seriesView_->setLayout(layout);
    seriesView_->setDataSource(this);
    seriesView_->setActionsHandler(this);
    // The frame gives just the initial height; the constraint holds it once the strip is laid out
    // among other views.
    activate({seriesView_->height() == stripHeight});
}

void RZPlacesOfInterestPresentationController::prepareToShow()
{
    searchChanges_ =
        RecentSearchesCloud::instance()->observe("searchesToShow", [this] { updatePresentationSubviews(); });
    stayChanges_ = observeActiveTrips([this] { showStays(); });
    // Fills the strip at once, for changes made while nothing was observed. It reads the searches
    // too, through updatePresentationSubviews().
    showStays();
    // The exchange yields the old flag and sets it, so the first call goes on to request the
    // destinations and later ones stop here.
    if (std::exchange(hasRequestedDestinations_, true))
        return;
    PopularDestinationsService::instance().fetchPopularDestinations(
        guarded(this, [this](const QVariantList &destinations) { setupDynamicTopDestinations(destinations); }));
}

void RZPlacesOfInterestPresentationController::prepareToHide()
{
    searchChanges_.end();
    stayChanges_.clear();
    // Drops the image requests of the current cards as well. The next prepareToShow() rebuilds the
    // cards and with them the requests.
    connections_.clear();
}

// Brings the lists up to date and rebuilds every card. It reads the searches itself but takes
// stays_ as it is, so a change of stays has to come through showStays().
void RZPlacesOfInterestPresentationController::updatePresentationSubviews()
{
    // Places keep the name of the language in which they were read.
    for (std::shared_ptr<const City> &city : topDestinations_) {
        // A city that the database doesn't return keeps its old object, so the list holds no null
        // and keeps its length.
        if (const auto current = CitiesDB::instance().cityForID(city->ID()))
            city = current;
    }
    searches_ = RecentSearchesCloud::instance()->searchesToShow();
    // Has to precede the reload: the old cards' requests go, and the new cards add theirs to the
    // same list.
    connections_.clear();
    // Set on every refresh, because the language and its direction can change during the life of
    // the strip.
    seriesView_->setLayoutDirection(RZSettings::shared()->isRTL() ? RZLayoutDirection::RightToLeft
                                                                  : RZLayoutDirection::LeftToRight);
    seriesView_->reload();
}

void RZPlacesOfInterestPresentationController::showStays()
{
    stays_ = activeTrips();
    updatePresentationSubviews();
}

// Takes over the first six destinations that the database knows, in the order of the download.
// Entries with a missing or zero id, or an unknown city, are skipped without counting: if the
// second of eight is unknown, the first and the third to seventh are taken.
void RZPlacesOfInterestPresentationController::setupDynamicTopDestinations(const QVariantList &destinations)
{
    std::vector<std::shared_ptr<const City>> cities;
    for (const QVariant &destination : destinations) {
        const qint64 id = destination.toMap().value("ufi").toLongLong();
        if (const auto city = id != 0 ? CitiesDB::instance().cityForID(id) : nullptr)
            cities.push_back(city);
        if (cities.size() == mostTopDestinations)
            break;
    }
    // A failed first download delivers an empty list.
    if (cities.empty())
        return;
    // Reached with at least one city, so a useless answer leaves the previous destinations on
    // show.
    topDestinations_ = std::move(cities);
    updatePresentationSubviews();
}

// Cards

int RZPlacesOfInterestPresentationController::numberOfCards(int group) const
{
    switch (group) {
    // Three stays make four cards, with indexes 0 to 2 for the stays and 3 for the button. Without
    // stays the button goes too.
    case Stays: return stays_.empty() ? 0 : int(stays_.size()) + 1; // the last one opens the list
    case RecentSearches: return int(searches_.size());
    default: return int(topDestinations_.size());
    }
}

QString RZPlacesOfInterestPresentationController::seriesViewTitleForGroup(RZSeriesView &, int group)
{
    return translatedStringForTag(group == Stays                ? "ios_sidebar_menu_resvanas"_tag
                                      : group == RecentSearches ? "my_recent_searches_ios"_tag
                                                                : "top_destinations"_tag);
}

std::shared_ptr<UIView> RZPlacesOfInterestPresentationController::seriesViewViewForElement(RZSeriesView &,
                                                                                           const IndexPath &path)
{
    const auto index = size_t(path.row);
    switch (path.section) {
    // The index after the last stay is the extra card counted in numberOfCards(); the two must
    // change together.
    case Stays: return index < stays_.size() ? viewForStay(*stays_[index]) : viewForAllStays();
    case RecentSearches: return viewForRecentSearch(*searches_[index]);
    default: return viewForTopDestination(*topDestinations_[index]);
    }
}

// A card with dates as a button.
static std::shared_ptr<UIView> cardWithDates(const std::shared_ptr<RZPlaceOfInterestNewDesignView> &card,
                                             TranslationTag action, const QString &title, const QString &subtitle,
                                             QDate checkin, QDate checkout)
{
    card->cityLabel()->setText(title);
    card->countryLabel()->setText(subtitle);
    card->actionLabel()->setText(translatedStringForTag(action));
    card->checkInDateView()->show(translatedStringForTag("pb_ios_change_dates_check_in"), checkin);
    card->checkOutDateView()->show(translatedStringForTag("pb_ios_change_dates_check_out"), checkout);

    // The margin of 8 matches the free space at the top of RZPlaceOfInterestView, so that cards of
    // both kinds line up in the strip.
    const auto container = std::make_shared<RZGenericContainerView>(QRectF({}, RZPlaceOfInterestView::defaultSize));
    container->setTopMargin(8);
    container->setContentView(card);
    // Reads the action back from its label, which therefore must be set before. The subtitle is
    // not part of the spoken text.
    exposeAsButton(*container, {card->actionLabel()->text(), title, datesInDisplayFormat(checkin, checkout)});
    return container;
}

std::shared_ptr<UIView> RZPlacesOfInterestPresentationController::viewForStay(const RZCompletedResvana &stay)
{
    const Hotel &hotel = orEmpty(stay.hotel);
    const auto card = std::make_shared<RZPlaceOfInterestNewDesignView>();
    // Stays have just the id of their city. If the database doesn't find it, no picture is
    // requested and the card appears without one.
    if (const auto city = CitiesDB::instance().cityForID(hotel.city_id))
        configureLocationImageView(card->imageView(), *city);
    return cardWithDates(card, "ios_pb_option_view_confirmation"_tag, hotel.localizedName(), cityNameOfStay(stay),
                         stay.checkin, stay.checkout);
}

std::shared_ptr<UIView> RZPlacesOfInterestPresentationController::viewForAllStays() const
{
    showTranslation(*allStaysButton_, "lu_help_centre_see_all_resvanas");
    const auto container = std::make_shared<UIView>();
    // The one button is reused for each new container. Adding it moves it out of the previous one,
    // so two of these cards can't be on show together.
    addFillingSubview(*container, allStaysButton_, {8, 0, 0, 0});
    return container;
}

std::shared_ptr<UIView> RZPlacesOfInterestPresentationController::viewForRecentSearch(const RZRecentSearch &search)
{
    const Location &destination = orEmpty(search.destination());
    const auto card = std::make_shared<RZPlaceOfInterestNewDesignView>();
    // A search has its destination at hand, so unlike a stay it needs no lookup for the picture.
    configureLocationImageView(card->imageView(), destination);
    return cardWithDates(card, "resume_search"_tag, destination.displayName(), destination.countryCode().name(),
                         search.checkin(), search.checkout());
}

std::shared_ptr<UIView> RZPlacesOfInterestPresentationController::viewForTopDestination(const City &city)
{
    const auto card = std::make_shared<RZPlaceOfInterestView>();
    const QString count = numberText(city.nr_hotels());
    const QString noun = translatedStringForTag(city.nr_hotels() < 2 ? "hotel"_tag : "hotels"_tag);
    card->titleLabel()->setText(city.string());
    card->subtitleLabel()->setText(city.countryCode().name());
    card->titleSupplementLabel()->setText(count);
    card->subtitleSupplementLabel()->setText(noun);
    configureLocationImageView(card->imageView(), city);
    // Number and noun are joined into one text, so that they are read as a unit and not as two
    // items of the list.
    exposeAsButton(*card, {city.string(), city.countryCode().name(), count + ' ' + noun});
    return card;
}

void RZPlacesOfInterestPresentationController::configureLocationImageView(const std::shared_ptr<UIImageView> &view,
                                                                          const Location &location)
{
    // The connection is kept until the next refresh or prepareToHide(). The view is held weakly
    // because its card may be gone when the image arrives, and a null image leaves the view as it
    // was.
    connections_.push_back(LocationImageProvider::instance().imageForLocation(
        location, [view = Weak<UIImageView>(view)](const UIImage &image, bool) {
            if (view && !image.isNull())
                view->setImage(image);
        }));
}

void RZPlacesOfInterestPresentationController::seriesViewDidSelectElement(RZSeriesView &, const IndexPath &path)
{
    if (path.section == Stays) {
        // The card after the last stay is ignored here, since its button reports the tap to the
        // delegate itself.
        if (const auto index = size_t(path.row); delegate_ && index < stays_.size())
            delegate_->didSelectStay(stays_[index]);
        return;
    }
    // Protects the two list accesses below from a row beyond the end of its group.
    if (path.row >= numberOfCards(path.section))
        return;
    // Both groups change the shared current Resvana: a search restores all it has stored, a top
    // destination sets just the place.
    Resvana &stay = *Resvana::currentResvana();
    if (path.section == RecentSearches)
        stay.restoreSearch(*searches_[size_t(path.row)]);
    else
        stay.setDestination(topDestinations_[size_t(path.row)]);
    // The call carries no data and is the same for both groups, so the current Resvana must be
    // changed before it.
    if (delegate_)
        delegate_->didSelectRecentSearch();
    EventLog::skrell("select_recent_search");
}
