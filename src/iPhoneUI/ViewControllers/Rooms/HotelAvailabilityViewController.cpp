/*
 * Lists the rooms of the current reservation's hotel, lets the user select them and leads on to
 * booking, either as a step of its own or as a modal above a form. Notifications about the hotel,
 * the user, the selection and the currency end in reload(), which regroups the rooms and refreshes
 * the labels, or in a narrower update. The stay and hotel seen at construction are remembered, and
 * checkStay() closes the screen once they no longer match, and otherwise asks for fresh offers if
 * they are stale. A modal list neither changes the dates nor asks for offers, because the form
 * below depends on both.
 */
#include "iPhoneUI/ViewControllers/Rooms/HotelAvailabilityViewController.h"

#include "Core/DataModel/Hotel/HotelPayment.h"
#include "Core/DataModel/Hotel/OutdatedOffers.h"
#include "Core/DataModel/Reservation/ResvanaDates.h"
#include "Core/DataModel/Reservation/ResvanaPrices.h"
#include "Core/DataModel/Reservation/ResvanaTexts.h"
#include "Core/Localization/Currencies/CurrencyManager.h"
#include "Core/Localization/RightToLeftText.h"
#include "Core/Localization/Strings/ResultsStrings.h"
#include "Core/PropertyPage/HotelPageData.h"
#include "Core/Rooms/Recommendations/RecommendedRooms.h"
#include "Core/Rooms/RoomGroups.h"
#include "Core/Rooms/RoomSelection.h"
#include "Core/Rooms/RoomTexts.h"
#include "Core/Support/CoreNotifications.h"
#include "Core/Support/IconGlyph.h"
#include "Core/Support/Identity/UserProfileNotification.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/Funnel/RZUFFunnelTrafficTracking.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Containers/Navigation/UINavigationController.h"
#include "Platform/Containers/Navigation/UINavigationItem.h"
#include "Platform/Controls/UIActivityIndicatorView.h"
#include "Platform/Controls/UIBarButtonItem.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Foundation/ApplicationNotifications.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Payment/Notices/RZNoCreditCardRequiredView.h"
#include "UI/Presentation/NavigationSteps.h"
#include "UI/Presentation/Popovers/ProceedButtonCallToActionTextProvider.h"
#include "UI/Presentation/VisibleViewController.h"
#include "UI/PropertyPage/CallToActionBar.h"
#include "UI/Rooms/ReservationHandOff.h"
#include "UI/Rooms/Row/RZRoomCell.h"
#include "iPhoneUI/ViewControllers/Results/List/RZSearchResultsNavigationTitleView.h"
#include "iPhoneUI/ViewControllers/Rooms/RZHotelAvailabilityFooterView.h"
#include "iPhoneUI/ViewControllers/Rooms/RoomListActions.h"
#include "iPhoneUI/ViewControllers/Rooms/RoomListDataSource.h"

static constexpr std::string_view currencyDownloadExperiment = "ios_download_xml_currency";

static TranslationTag roomListTitle(const Hotel &hotel, bool isModal)
{
    // Apartments and homes have the same title in both modes, so isModal matters just for rooms.
    switch (unitKindOf(hotel, 2)) {
    case UnitKind::Apartment: return "ios_rhpb_room_header_apt"_tag;
    case UnitKind::Home: return "ios_rhpb_room_header_home"_tag;
    case UnitKind::Room: break;
    }
    return isModal ? "ios_bp_add_another_room"_tag : "availability_view_title"_tag;
}

static std::shared_ptr<UIBarButtonItem> glyphItem(QChar glyph, double size, TranslationTagArgument name,
                                                  UIBarButtonItem::Action action)
{
    const UIImage image = iconImage(glyph, size, Qt::white);
    auto item = std::make_shared<UIBarButtonItem>(image, UIBarButtonItemStyle::Plain, std::move(action));
    setAccessibilityText(*item->view(), name);
    return item;
}

// A form below the list keeps its dates.
static std::shared_ptr<Resvana> stayWithAllowedDates(const AvailabilityRoute &route)
{
    // A past check-in is dropped before the constructor reads pricedStay_ from the reservation.
    // Otherwise isOutdated() would take that correction for a new stay and close the screen.
    const std::shared_ptr<Resvana> &stay = Resvana::currentResvana();
    if (!route.asRoomsOnlyModal)
        dropPastCheckin(*stay);
    return stay;
}

// The reservation can change while the screen is open, so hotelID_ and pricedStay_ record what the
// list was opened for. Offers that are old or not loaded yet count as stale from the start, and
// the first checkStay() then requests them.
HotelAvailabilityViewController::HotelAvailabilityViewController(const AvailabilityRoute &route)
    : resvana_(stayWithAllowedDates(route)), hotelID_(orEmpty(resvana_->hotel()).hotel_id),
      pricedStay_(resvana_->pricedStay()), isModal_(route.asRoomsOnlyModal),
      hasReserveBar_(!modalRoomSelectionExperimentActive()), roomsToDisplay_(route.roomsToDisplay),
      actions_(std::make_shared<RoomListActions>(*this, route)),
      dataSource_(std::make_shared<RoomListDataSource>(resvana_, actions_)), table_(std::make_shared<UITableView>()),
      loadingIndicator_(std::make_shared<UIActivityIndicatorView>(UIActivityIndicatorViewStyle::Gray)),
      totalPriceLabel_(styledLabel(resvanaTitleBold(), resvanaNavyBlueColor())),
      datesLabel_(styledLabel(resvanaBodySmall(), resvanaNavyBlueColor(), 0)),
      offersAreStale_(orEmpty(resvana_->hotel()).areOffersOutdated() || !orEmpty(resvana_->hotel()).hasLoadedRooms())
{
    trackExposure(tagForDevice("disable_invalid_room_combinations"));
    setEdgesForExtendedLayout({});
}

// Layout

void HotelAvailabilityViewController::viewDidLoad()
{
    // The views come first, because showTexts() writes to the reserve bar and the observers can
    // reload the table.
    layOut();
    showTexts();
    observeChanges();
    resvana_->setRecommendedRoomsForTracking(roomRecommendationsGroupedByBlockId(orEmpty(resvana_->hotel())));
    trackPredefinedGoal("mobile_user_reached_rooms_list");
}

void HotelAvailabilityViewController::layOut()
{
    view()->setBackgroundColor(Qt::white);
    view()->setAccessibilityIdentifier("rooms_page");
    table_->setSeparatorInset({});
    table_->setSeparatorColor(resvanaNavyBlueColor05());
    dataSource_->attachTo(*table_);

    const auto screen = columnOf({});
    if (hasReserveBar_)
        screen->addArrangedSubview(makeTotalPriceView());
    if (const Hotel &hotel = orEmpty(resvana_->hotel()); !isModal_ && !isCreditCardRequiredForTonight(hotel)) {
        const auto noCardNeeded = std::make_shared<RZNoCreditCardRequiredView>(hotel);
        noCardNeeded->useGreenBackground(true);
        screen->addArrangedSubview(noCardNeeded);
    }
    screen->addArrangedSubview(table_);
    // Without the bar reserveBar_ stays null, which is why showTexts() and showWhetherLoading()
    // test it.
    if (hasReserveBar_) {
        reserveBar_ = std::make_shared<CallToActionBar>(guarded(this, [this] { actions_->actionBook(); }));
        reserveBar_->button()->setAccessibilityIdentifier("book_now");
        screen->addArrangedSubview(reserveBar_);
    }
    addFillingSubview(*view(), screen);
    // The indicator lies beside the table in the view, not inside it, so it stays visible when the
    // table is made transparent.
    addConstrainedSubviews(*view(), {loadingIndicator_});
    activate({loadingIndicator_->centerX() == table_->centerX(), loadingIndicator_->centerY() == table_->centerY()});
}

std::shared_ptr<UIView> HotelAvailabilityViewController::makeTotalPriceView()
{
    totalPriceLabel_->setTextAlignment(TextAlignment::Center);
    datesLabel_->setTextAlignment(TextAlignment::Center);
    auto bar = withMargins(columnOf({totalPriceLabel_, datesLabel_}, 2), {8, 16, 8, 16});
    bar->setBackgroundColor(resvanaGrayColor05());
    return bar;
}

void HotelAvailabilityViewController::showTexts()
{
    // Has to be set before configureNavigation(), which copies the title into its title view.
    setTitle(translatedStringForTag(roomListTitle(orEmpty(resvana_->hotel()), isModal_)));
    hint_->setText(ProceedButtonCallToActionTextProvider::callToActionString2Minutes());
    if (reserveBar_)
        showTranslation(*reserveBar_->button(), "book_now");
    configureNavigation();
}

// The property page downloads the rooms in the new language.
void HotelAvailabilityViewController::languageDidChange()
{
    showTexts();
    reload();
}

void HotelAvailabilityViewController::configureNavigation()
{
    UINavigationItem &bar = navigationItem(*this);
    if (isModal_) {
        bar.setLeftBarButtonItem(
            glyphItem(IconGlyph::close, 16, "close", guarded(this, [this] { actions_->closeButtonTapped(); })));
    } else {
        const auto currency =
            glyphItem(IconGlyph::cash, 18, "set_currency", guarded(this, [this] { actionChangeCurrency(); }));
        currency->view()->setAccessibilityIdentifier("change_currency");
        bar.setRightBarButtonItem(currency);
    }
    // Without the reserve bar there is no price view with the dates either, so they move below the
    // title.
    if (!hasReserveBar_) {
        const auto titleView = std::make_shared<RZSearchResultsNavigationTitleView>();
        titleView->titleLabel()->setText(title());
        titleView->subtitleLabel()->setText(pricesForNightsAndDatesStr(*resvana_));
        titleView->sizeToFit();
        bar.setTitleView(titleView);
    }
}

// Lifecycle

void HotelAvailabilityViewController::willMoveToParentViewController(UIViewController *parent)
{
    hideBackButtonTitle(*this, parent);
}

void HotelAvailabilityViewController::viewWillAppear(bool animated)
{
    UIViewController::viewWillAppear(animated);
    GoogleAnalyticsHelper::trackScreen("Block Availability View");
    reload();
    checkStay();
}

void HotelAvailabilityViewController::checkStay()
{
    // Dropping a past check-in can change the priced stay, so this comes before the test for an
    // outdated list.
    if (!isModal_) // else a form is open, which keeps its dates
        dropPastCheckin(*resvana_);
    if (isOutdated())
        DispatchQueue::main().async(guarded(this, [this] { popOrDismiss(*this); }));
    else
        refreshStaleOffers();
}

bool HotelAvailabilityViewController::awaitsOffers() const
{
    return isReloading_ || !orEmpty(resvana_->hotel()).hasLoadedRooms();
}

// The property's page below loads the offers for a new stay, loads them again or says that there are none.
bool HotelAvailabilityViewController::isOutdated() const
{
    // The reservation is compared by identity, so a new one closes the list even if its dates are
    // the same. An empty room list counts just when no offers are awaited: no rooms during loading
    // keeps the screen open, no rooms afterwards closes it.
    return resvana_ != Resvana::currentResvana() || resvana_->pricedStay() != pricedStay_ || hasFailed_
        || orEmpty(resvana_->hotel()).hotel_id != hotelID_
        || (!awaitsOffers() && orEmpty(resvana_->hotel()).rooms().empty());
}

void HotelAvailabilityViewController::viewDidAppear(bool animated)
{
    // False while the screen is being pushed, so this tells a first appearance from a return from
    // a screen above.
    const bool isReturning = !isMovingToParentViewController();
    UIViewController::viewDidAppear(animated);
    RZUFFunnelTrafficTracking::trackUserArriveToRoomsList(*resvana_->searchOptions());
    // On the way back, what the later booking steps added is reset. A modal list leaves it alone,
    // as its form is still in use.
    if (isReturning && !isModal_)
        resvana_->resetDataAddedAtResvanaProcess();
    dataSource_->fixTravelPurpose();
    showLostRooms(*resvana_);
    updateHint(animated);
    // While the screen above was still closing, this one couldn't be dismissed.
    if (isOutdated())
        checkStay();
}

void HotelAvailabilityViewController::observeChanges()
{
    observations_.on(HotelWasUpdatedNotification, [this](const Notification &update) {
        hotelWasUpdated(std::dynamic_pointer_cast<const Hotel>(update.object));
    });
    // Here the hotel must be the very object of the reservation, as its rooms changed in place.
    // hotelWasUpdated() compares by value instead, because it receives a new object.
    observations_.on(HotelDidChangeRoomsNotification, [this](const Notification &change) {
        if (change.object == resvana_->hotel())
            resetRooms();
    });
    const auto onOffersOfHotel = [this](const QString &notification, const std::function<void()> &update) {
        observations_.on(notification, [this, update](const Notification &offers) {
            const auto *hotel = dynamic_cast<const Hotel *>(offers.object.get());
            if (!hotel || *hotel != orEmpty(resvana_->hotel()))
                return;
            // The flags have to change first, because reload() reads them to decide between the
            // list, the indicator and closing.
            update();
            reload();
        });
    };
    // Marking the list as reloading keeps the empty list from closing the screen until
    // hotelWasUpdated() brings new offers. Clearing the stale flag avoids a second request for
    // them.
    onOffersOfHotel(HotelHasNoRoomsAvailableNotification, [this] {
        isReloading_ = true;
        offersAreStale_ = false;
    });
    // A failure closes the screen just when offers were awaited. If rooms are already shown, a
    // failed refresh leaves them in place.
    onOffersOfHotel(HotelOffersDidFailNotification, [this] { hasFailed_ = awaitsOffers(); });
    observations_.on(UserProfileChangedNotification, [this](const Notification &change) {
        // An earlier stale mark is kept. If the screen is hidden, the flag waits for checkStay()
        // in viewWillAppear().
        offersAreStale_ |= UserProfileChange(change.info).changesPrices();
        if (isVisible())
            refreshStaleOffers();
    });
    observations_.on(RZResvanaObjectRoomsChangedNotification, [this] { selectionDidChange(); });
    observations_ += observeEarliestCheckin([this] {
        if (isVisible())
            checkStay();
    });
    observations_.on(UIApplicationDidEnterBackgroundNotification, [this] {
        if (currentlyVisibleViewController().get() == this)
            trackPredefinedGoal("mobile_user_exits_app_from_rooms_list_page");
    });
    observations_ += CurrencyManager::instance()->observe("displayCurrency", [this] { reload(); });
}

// Content

// Not above an open form, which needs the property's details until it closes.
void HotelAvailabilityViewController::refreshStaleOffers()
{
    // The order matters: a modal list stops at the first test and keeps its flag. Otherwise the
    // flag is cleared before posting, so that repeated calls send one request.
    if (!isModal_ && std::exchange(offersAreStale_, false))
        NotificationCenter::post(HotelOffersAreOutdatedNotification, resvana_->hotel().get());
}

// The reservation takes the new object too, so that it reserves the prices that are shown.
void HotelAvailabilityViewController::hotelWasUpdated(const std::shared_ptr<const Hotel> &hotel)
{
    if (!hotel || *hotel != orEmpty(resvana_->hotel()))
        return;
    // Both this and the new hotel must be in place before resetRooms(), which reloads from them
    // and would otherwise still show the indicator.
    isReloading_ = false;
    resvana_->setHotel(std::const_pointer_cast<Hotel>(hotel));
    resetRooms();
}

void HotelAvailabilityViewController::resetRooms()
{
    resvana_->setRecommendedRoomsForTracking(roomRecommendationsGroupedByBlockId(orEmpty(resvana_->hotel())));
    reload();
    table_->flashScrollIndicators();
}

void HotelAvailabilityViewController::reload()
{
    const RoomGroups groups(*resvana_, roomsToDisplay_);
    const int total = int(orEmpty(resvana_->hotel()).rooms().size());
    dataSource_->setGroups(groups);
    // If a filter leaves 3 of 8 rooms, the footer gets both numbers and a way to remove the
    // filter. With 8 of 8 it isn't needed.
    if (groups.count() < total) {
        table_->setTableFooterView(std::make_shared<RZHotelAvailabilityFooterView>(
            groups.count(), total, view()->bounds().width(), guarded(this, [this] { removeFilter(); })));
    } else {
        table_->setTableFooterView(std::make_shared<UIView>()); // ends the separators
    }
    table_->reloadData();
    showWhetherLoading();
    updateLabelsAndButtons();
    if (isVisible() && isOutdated())
        checkStay();
}

void HotelAvailabilityViewController::showWhetherLoading()
{
    const bool isLoading = awaitsOffers();
    isLoading ? loadingIndicator_->startAnimating() : loadingIndicator_->stopAnimating();
    // Made transparent rather than hidden, so the table keeps its place in the column and the
    // indicator stays centred on it.
    table_->setAlpha(isLoading ? 0 : 1);
    if (reserveBar_)
        reserveBar_->button()->setEnabled(!isLoading);
}

void HotelAvailabilityViewController::selectionDidChange()
{
    updateLabelsAndButtons();
    updateHint(true);
    if (currentlyVisibleViewController().get() == this) // no alert is open, which may say the same
        showLostRooms(*resvana_);
    // The visible room cells are updated in place, which spares a reload for each tap. Cells of
    // another kind are skipped.
    for (const auto &cell : table_->visibleCells()) {
        if (const auto roomCell = std::dynamic_pointer_cast<RZRoomCell>(cell))
            roomCell->updateSelectionState();
    }
}

void HotelAvailabilityViewController::updateLabelsAndButtons()
{
    // The price is enclosed so that its digits and currency keep their order inside a
    // right-to-left sentence.
    totalPriceLabel_->setText(localizedTotalPrice(bidiEnclose(totalPriceInUserCurrencyString(*resvana_))));
    datesLabel_->setText(pricesForNightsAndDatesStr(*resvana_));
}

void HotelAvailabilityViewController::updateHint(bool animated)
{
    // The test for the reserve bar also guards the dereference below, as the hint is placed above
    // its button.
    const bool shows = hasReserveBar_ && !isModal_ && !resvana_->roomBlocks().empty();
    // Nothing happens unless the state changes, so selecting a second room doesn't present the
    // hint again.
    if (std::exchange(showsHint_, shows) == shows)
        return;
    if (shows)
        hint_->presentAbove(*reserveBar_->button(), *view(), animated);
    else
        hint_->dismissAnimated(animated);
    // The inset is as high as the hint, so the last rows can be scrolled clear of it. It is read
    // after presenting and returns to 0 when the hint goes.
    UIEdgeInsets insets = table_->contentInset();
    insets.bottom = shows ? hint_->bounds().height() : 0;
    table_->setContentInset(insets);
}

// Actions

void HotelAvailabilityViewController::removeFilter()
{
    roomsToDisplay_.clear();
    // The reload runs inside the transition, so the short list fades into the full one.
    UIView::transition(table_, 0.3, UIViewTransition::CrossDissolve, [this] {
        reload();
        // Scrolling to row 0 of a table without sections would be out of range.
        if (table_->numberOfSections() > 0)
            table_->scrollToRowAtIndexPath({0, 0}, UITableViewScrollPosition::Top, true);
    });
}

void HotelAvailabilityViewController::actionChangeCurrency()
{
    GoogleAnalyticsHelper::trackEvent("CurrencyButton tapped", "HotelAvailabilityViewController");
    trackStage(1, currencyDownloadExperiment);
    // Held in a member so that it lasts while it is open. It is shown in the navigation
    // controller's view, which must exist. The modal list has no currency button and doesn't get
    // here.
    currencySheet_ = CurrencySheet(this, [] { trackCustomGoal(2, currencyDownloadExperiment); });
    currencySheet_.showIn(*navigationController(*this)->view());
}

void HotelAvailabilityViewController::currencyDidChange()
{
    // Logging is enough here, because the observer of displayCurrency reloads the prices.
    EventLog::skrell("currency_changed_from_room_page");
}
