/*
 * Shows the secret deals of a city and dates as a list of cards under a header where both can be
 * changed. The view model holds the state: the screen passes it the user's choices, and it answers
 * through the loading and reload blocks set in viewDidLoad, the second of which redraws everything
 * by showModel. Loads are asked for with loadDataIfNeeded, so it may be called freely on each
 * appearance. A tapped deal has its hotel loaded before the hotel screen opens. Two progress
 * sheets, one for deals and one for a hotel, are kept apart because they are cancelled separately.
 */
#include "iPhoneUI/ViewControllers/SecretDeals/RZSecretDealsViewController.h"

#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/DataModel/Reservation/ResvanaDates.h"
#include "Core/Localization/Currencies/CurrencyNotifications.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Support/ApplicationServices.h"
#include "Core/Support/Dates/Dates.h"
#include "Core/Support/Errors/ResvanaError.h"
#include "Core/Support/RuntimeCache.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Navigation/Routes/HotelRoutes.h"
#include "UI/Presentation/Alerts/ErrorAlerts.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"
#include "UI/Presentation/ResvanaNavigationController.h"
#include "UI/Presentation/Scrolling/RZHeaderFlowLayout.h"
#include "iPhoneUI/ViewControllers/SecretDeals/RZSecretDealsHotelCollectionViewCell.h"
#include "iPhoneUI/ViewControllers/SecretDeals/RZStickyHeaderView.h"

static const QString dealIdentifier = QStringLiteral("RZSecretDealsHotelCollectionViewCell");
static const QString headerIdentifier = QStringLiteral("RZStickyHeaderView");

// Used for the header and for the place of the empty label below it, which have to move together.
static constexpr double headerHeight = 240;

static void trackDealsEvent(const QString &action, const QString &label = {})
{
    GoogleAnalyticsHelper::trackEvent(action, "Secret deals", label);
}

RZSecretDealsViewController::RZSecretDealsViewController()
    : secretDealsViewModel_(std::make_shared<RZSecretDealsViewModel>()), layout_(std::make_shared<RZHeaderFlowLayout>())
{
    showTranslation(*this, "secret_deals");
}

RZSecretDealsViewController::~RZSecretDealsViewController() = default;

void RZSecretDealsViewController::loadView()
{
    // With a minimum height of 0 the header can shrink as the list scrolls. Its full size is set
    // in viewDidLayoutSubviews, once the width is known.
    layout_->setParallaxHeaderMinimumReferenceSize({320, 0});
    layout_->setParallaxHeaderAlwaysOnTop(true);
    layout_->setMinimumLineSpacing(8);
    layout_->setSectionInset({8, 8, 8, 8});
    collectionView_ = std::make_shared<UICollectionView>(QRectF(), layout_);
    collectionView_->setBackgroundColor(colorWithHexColor(0xeff1f4));
    collectionView_->setAlwaysBounceVertical(true);
    setView(collectionView_);
}

void RZSecretDealsViewController::viewDidLoad()
{
    // Both kinds of view must be registered before the collection first asks for them by
    // identifier.
    collectionView_->registerClassForCellWithReuseIdentifier<RZSecretDealsHotelCollectionViewCell>(dealIdentifier);
    collectionView_->registerClassForSupplementaryViewOfKind<RZStickyHeaderView>(RZHeaderFlowLayoutStickHeader,
                                                                                 headerIdentifier);
    collectionView_->setDataSource(this);
    collectionView_->setDelegate(this);
    emptyLabel_ = centeredLabel({}, resvanaSubtitle(), resvanaGrayColor());
    emptyLabel_->setHidden(true);
    addConstrainedSubviews(*collectionView_, {emptyLabel_});
    // The label starts 240 + 40 = 280 points down, clear of the header. Its width is given instead
    // of a trailing edge, because edges of a scroll view's content don't follow its visible width;
    // 320 points leave 256, with 32 on either side.
    activate({
        emptyLabel_->top() == collectionView_->top() + headerHeight + 40,
        emptyLabel_->leading() == collectionView_->leading() + 32,
        emptyLabel_->width() == collectionView_->width() - 64,
    });

    // The model may still answer a request when the screen has gone, hence the guard around both
    // blocks.
    secretDealsViewModel_->setSecretDealsLoadingBlock(
        guarded(this, [this](bool isLoading, const Error &error) { loadingChanged(isLoading, error); }));
    secretDealsViewModel_->setSecretDealsReloadBlock(guarded(this, [this] { showModel(); }));
    // New exchange rates make the prices on screen out of date, even if the user's currency is the
    // same.
    currencyChanges_ = NotificationCenter::observe(currenciesUpdated, [this](const auto &) { reloadSearchResults(); });
    // When the earliest check-in day moves on, the dates on show may have passed. A hidden screen
    // does nothing now, since viewWillAppear makes the same call.
    dayChanges_ = observeEarliestCheckin([this] {
        if (isVisible())
            secretDealsViewModel_->loadDataIfNeeded();
    });
}

void RZSecretDealsViewController::viewWillAppear(bool animated)
{
    UIViewController::viewWillAppear(animated);
    // The search is put back first, so that the check for a load runs with the user's own search
    // and not with that of a deal opened before.
    secretDealsViewModel_->putBackSearch();
    secretDealsViewModel_->loadDataIfNeeded();
    GoogleAnalyticsHelper::trackScreen("Secret Deals");
}

void RZSecretDealsViewController::cancelled()
{
    // The user has left, so the hotel under way is given up; arriving late, it would open on top
    // of another screen.
    hotelSheet_.hide();
    secretDealsViewModel_->cancelLoadingHotel();
}

void RZSecretDealsViewController::viewDidLayoutSubviews()
{
    const QSizeF size(collectionView_->bounds().width(), headerHeight);
    // Set only when it differs, as a new size makes the layout start again and this method runs on
    // each layout pass.
    if (layout_->parallaxHeaderReferenceSize() != size)
        layout_->setParallaxHeaderReferenceSize(size);
}

// Model

void RZSecretDealsViewController::loadingChanged(bool isLoading, const Error &error)
{
    if (isLoading) {
        // The sheet is kept so that the closing call can hide it; cancelling it stops the deals,
        // not a hotel.
        loadingSheet_ = ApplicationServices::shared().showLoading(
            translatedStringForTag("please_wait"), guarded(this, [this] { secretDealsViewModel_->cancelLoading(); }));
        return;
    }
    loadingSheet_.hide();
    // The order matters: having no destinations is an answer, not a failure, so it gets a plain
    // message without a retry. With deals on screen an error is just reported, as there is still
    // something to see. With none, the user is offered another attempt. A load that ends without
    // an error falls through and shows nothing.
    if (error.is(SecretDealsErrorDomain, noDestinationsWithDeals))
        showMessage(translatedStringForTag("ios_deals_no_destinations"));
    else if (error && secretDealsViewModel_->hasDeals())
        showError(error);
    else if (error)
        showErrorWithRetry(error, guarded(this, [this] { secretDealsViewModel_->loadDataIfNeeded(); }));
}

void RZSecretDealsViewController::showModel()
{
    const RZSecretDealsViewModel &model = *secretDealsViewModel_;
    showHeader();
    // Must be set before reloadData, because the cells take the nights and currency of their
    // prices from it.
    cellContext_ = {model.numberOfNights(), model.currency()};
    // Shown only when there is a result and it is empty: hidden before the first load (hasDeals()
    // is false), shown for 0 deals, hidden for 5.
    emptyLabel_->setHidden(!model.hasDeals() || !model.deals().empty());
    // There may be no city yet; orEmpty lets the name be read all the same.
    emptyLabel_->setText(translatedStringForTag("ios_deals_none_for_dates", orEmpty(model.city()).name_trans,
                                                model.selectedDatesString()));
    collectionView_->reloadData();
}

void RZSecretDealsViewController::reloadSearchResults()
{
    // The price texts of RZSRDealCardView are cached under this name without the rate in their
    // key, so the old ones would be shown again if they weren't removed. The name must be the same
    // in both places.
    RuntimeCache::cacheForContext("DealsSearchResultCardView")->removeAllObjects();
    // Marks the data as stale even on a hidden screen, so that the loadDataIfNeeded in
    // viewWillAppear loads it later.
    secretDealsViewModel_->setNeedsUpdate();
    if (isVisible())
        secretDealsViewModel_->loadDataIfNeeded();
}

// Header

void RZSecretDealsViewController::showHeader()
{
    // The model can answer before the collection has asked for its header. Nothing is lost, as the
    // header is filled when it is made.
    if (!searchFlexibleView_)
        return;
    searchFlexibleView_->setCityName(orEmpty(secretDealsViewModel_->city()).name_trans);
    searchFlexibleView_->setCheckinDate(secretDealsViewModel_->startDate());
    searchFlexibleView_->setCheckoutDate(secretDealsViewModel_->endDate());
    searchFlexibleView_->setBackgroundImageURL(secretDealsViewModel_->backgroundImageURL());
}

void RZSecretDealsViewController::chooseDestination()
{
    // An empty chooser would be of no use, so the tap serves as another attempt to load; the user
    // taps again once the destinations are there.
    if (secretDealsViewModel_->continents().empty()) // they failed to load, or the user cancelled it
        return secretDealsViewModel_->loadDataIfNeeded();
    // This screen is the chooser's delegate and gets the city back in
    // dealsDestinationViewControllerDidSelectCity.
    const auto chooser = std::make_shared<RZDealsDestinationViewController>(secretDealsViewModel_->continents(), this);
    presentViewController(std::make_shared<ResvanaNavigationController>(chooser), true);
    trackDealsEvent("Start select destintion");
}

void RZSecretDealsViewController::dealsDestinationViewControllerDidSelectCity(
    RZDealsDestinationViewController &, const std::shared_ptr<const RZContinentCity> &city)
{
    // Nothing is redrawn here: that happens when the model calls its reload block.
    secretDealsViewModel_->setCity(city);
}

void RZSecretDealsViewController::chooseDates(bool pickStartDate)
{
    // The first day on offer is today by Calendar, and the last check-in comes from
    // maxCheckinDate; the current stay is passed along as the starting selection.
    const auto picker = std::make_shared<RZCalendarDatePickerViewController>(
        Calendar::today(), maxCheckinDate(), secretDealsViewModel_->startDate(), secretDealsViewModel_->endDate());
    picker->setDelegate(this);
    // Tells the picker which end of the stay was tapped; either way both dates come back together.
    picker->setPickStartDate(pickStartDate);
    picker->presentFrom(*this);
    trackDealsEvent(pickStartDate ? "Start select start date" : "Start select end date");
}

void RZSecretDealsViewController::calendarDatePickerViewController(RZCalendarDatePickerViewController &,
                                                                   QDate startDate, QDate endDate)
{
    // Both dates are handed over in one call, so the model never sees a new start with an old end.
    secretDealsViewModel_->setDates(startDate, endDate);
}

std::shared_ptr<UICollectionReusableView>
RZSecretDealsViewController::collectionViewViewForSupplementaryElementOfKind(UICollectionView &collection,
                                                                             const QString &kind, const IndexPath &path)
{
    if (kind != RZHeaderFlowLayoutStickHeader)
        return nullptr;
    // One header is made and then returned for each later request, so its contents and actions
    // survive a reload of the list. The actions are set once, here, and showHeader fills in what
    // the model already knows.
    if (!searchFlexibleView_) {
        searchFlexibleView_ =
            collection.dequeueReusableSupplementaryViewOfKind<RZStickyHeaderView>(kind, headerIdentifier, path);
        searchFlexibleView_->setDestinationActionBlock([this] { chooseDestination(); });
        searchFlexibleView_->setDatesActionBlock([this](bool pickStartDate) { chooseDates(pickStartDate); });
        showHeader();
    }
    return searchFlexibleView_;
}

// Deals

int RZSecretDealsViewController::collectionViewNumberOfItemsInSection(UICollectionView &, int)
{
    // Counts the same list that the cells and the selection index into, so a change of the deals
    // must be followed by reloadData before the collection asks again.
    return int(secretDealsViewModel_->deals().size());
}

std::shared_ptr<UICollectionViewCell>
RZSecretDealsViewController::collectionViewCellForItemAtIndexPath(UICollectionView &collection, const IndexPath &path)
{
    const auto cell =
        collection.dequeueReusableCellWithReuseIdentifier<RZSecretDealsHotelCollectionViewCell>(dealIdentifier, path);
    // The context is shared by the cards, as one search has one number of nights and one currency.
    cell->setDeal(*secretDealsViewModel_->deals().at(path.item()), cellContext_);
    return cell;
}

QSizeF RZSecretDealsViewController::collectionViewLayoutSizeForItemAtIndexPath(UICollectionView &collection,
                                                                               UICollectionViewFlowLayout &,
                                                                               const IndexPath &)
{
    // The 16 are the section insets of 8 on both sides, so a 320 point screen gets cards 304 wide.
    // A wider card wouldn't fit between the insets.
    return {collection.bounds().width() - 16, RZSRDealCardView::usualHeight()};
}

void RZSecretDealsViewController::collectionViewDidSelectItemAtIndexPath(UICollectionView &collection,
                                                                         const IndexPath &path)
{
    collection.deselectItemAtIndexPath(path, true);
    // Shown before the load starts: if the answer came at once, a sheet shown afterwards would
    // have nothing left to hide it.
    hotelSheet_ = ApplicationServices::shared().showLoading(
        translatedStringForTag("please_wait"), guarded(this, [this] { secretDealsViewModel_->cancelLoadingHotel(); }));
    secretDealsViewModel_->loadHotelForDeal(*secretDealsViewModel_->deals().at(path.item()),
                                            [this](const std::shared_ptr<Hotel> &hotel, const Error &error) {
                                                // Hidden first whatever the outcome, so that neither
                                                // an alert nor the hotel screen appears with the
                                                // sheet still up.
                                                hotelSheet_.hide();
                                                // The message for this error is about the user's own search.
                                                if (error.is(ResvanaErrorDomain, kURLErrorNoHotelsFound))
                                                    return showError({});
                                                // Past this check the hotel is known to exist, which
                                                // the route and the name in the event below rely on.
                                                if (!hotel)
                                                    return showError(error);
                                                // Passes the loaded hotel itself, where the web
                                                // page's links have just an ID to give.
                                                open(*this,
                                                     HotelRoute{.hotel = hotel, .reason = "secret_deals_show_hotel"});
                                                // Logged after the hotel has loaded, so taps that
                                                // failed or were cancelled don't count as views.
                                                EventLog::skrell("hotel_view");
                                                trackDealsEvent("Select hotel", hotel->name);
                                            });
}
