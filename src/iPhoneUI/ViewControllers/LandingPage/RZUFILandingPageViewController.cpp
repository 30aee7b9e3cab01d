/*
 * Runs the phone's landing page from opening to leaving. viewDidLoad arranges the views and
 * attaches the taps, and each appearance asks for the number of properties and, if needed, the
 * photo. Pickers report back through delegate methods that write to the stay with changeStay, and
 * the views follow from there. A page in the start screen's place holds backgroundSubscription_,
 * and restoreStartScreen uses it to give the place back just once.
 */
#include "iPhoneUI/ViewControllers/LandingPage/RZUFILandingPageViewController.h"

#include "Core/Images/URLImage.h"
#include "Core/Localization/Strings/SearchStrings.h"
#include "Core/Networking/LocationCalls/LocationPhotos.h"
#include "Core/Networking/ServerURLFunctions.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Containers/Navigation/UINavigationBar.h"
#include "Platform/Containers/Navigation/UINavigationController.h"
#include "Platform/Containers/Navigation/UINavigationItem.h"
#include "Platform/Controls/UIImageView.h"
#include "Platform/Foundation/ApplicationNotifications.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Buttons/CustomButton.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/Icons/Wordmark.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/DesignSystem/Shapes/RZGradientView.h"
#include "UI/Navigation/RZUI.h"
#include "UI/Navigation/SideMenuInteraction.h"
#include "UI/Presentation/NavigationBarStyle.h"
#include "iPhoneUI/ViewControllers/Calendar/RZSimpleDateView.h"
#include "iPhoneUI/ViewControllers/Guests/RZGroupSearchOptionsViewController.h"

static void trackEvent(const QString &action)
{
    GoogleAnalyticsHelper::trackEvent(action, "Landing Page");
}

// The route must carry a location, as its name is read here. The number of properties is searched
// by that name, even if location_ is translated again later.
RZUFILandingPageViewController::RZUFILandingPageViewController(const LandingPageRoute &route)
    : DestinationPage(route), ufiImageView_(std::make_shared<UIImageView>()), titleView_(std::make_shared<UIView>()),
      ufiTitle_(centeredLabel({}, resvanaTitle(), resvanaNavyBlueColor())),
      ufiSubtitle_(centeredLabel({}, resvanaSubtitle(), resvanaNavyBlueColor())),
      searchView_(std::make_shared<RZUFILandingPageSearchView>()), locationSearch_(route.location->string(), this)
{
    navigationItem(*this).setTitleView(makeWordmark());
}

// Layout

void RZUFILandingPageViewController::viewDidLoad()
{
    arrange();
    searchView_->checkinDateView()->onTap([this] { showCalendar(true); });
    searchView_->checkoutDateView()->onTap([this] { showCalendar(false); });
    searchView_->groupSearchOptionsView()->setDelegate(this);
    searchView_->searchButton()->onTap([this] { actionSearch(); });
    // Fills in the texts and the stay for the first time, by the same path as a later change of
    // language.
    languageDidChange();
    trackStage(3, "destination_discovery_city_pages_iphone");
}

void RZUFILandingPageViewController::arrange()
{
    constexpr double margin = 16;
    view()->setBackgroundColor(resvanaGrayColor05());
    ufiImageView_->setContentMode(UIViewContentMode::ScaleAspectFill);
    ufiImageView_->setClipsToBounds(true);
    // Stays invisible until a photo has loaded; animateToNewUFIImage fades it in.
    ufiImageView_->setAlpha(0);
    ufiImageView_->setIsAccessibilityElement(false);
    ufiImageView_->setFrame(view()->bounds());
    ufiImageView_->setAutoresizingMask(FlexibleSize);
    const auto shade = std::make_shared<RZGradientView>();
    shade->setLocationsAndAlphas({{0, 0.6}, {1, 0}});
    // As a subview of the photo, the shade fades in and out with it and doesn't darken the plain
    // background.
    addFillingSubview(*ufiImageView_, shade);
    ufiTitle_->setAccessibilityTraits(TraitHeader);
    addFillingSubview(*titleView_, columnOf({ufiTitle_, ufiSubtitle_}, 8));

    view()->addSubview(ufiImageView_);
    addConstrainedSubviews(*view(), {titleView_, searchView_});
    for (const std::shared_ptr<UIView> &part : std::initializer_list<std::shared_ptr<UIView>>{titleView_, searchView_})
        activate({
            part->leading() == view()->leading() + margin,
            part->trailing() == view()->trailing() - margin,
        });
    // The titles hang 32 below the top guide and the search box stands 32 above the bottom one.
    // The space between them takes up the difference in screen height, but is at least 16.
    activate({
        titleView_->top() == topLayoutGuide()->bottom() + 2 * margin,
        searchView_->top() >= titleView_->bottom() + margin,
        searchView_->bottom() == bottomLayoutGuide()->top() - 2 * margin,
    });
}

void RZUFILandingPageViewController::showLocation()
{
    configureTitles();
    searchView_->localize();
    searchView_->updateSearchTitleText(location_->string());
}

void RZUFILandingPageViewController::configureTitles()
{
    // The name needs a larger font than the words around it, and its position depends on the
    // language. So the text is translated with a placeholder character, which is then found and
    // replaced. In "Visit X!", with X as the placeholder, place is 6 and that one character gives
    // way to the name.
    constexpr QChar placeholder(QChar::ObjectReplacementCharacter);
    AttributedString title(translatedStringForTag("ios_spotlight_ufi_lp_apex", QString(placeholder)));
    const qsizetype place = title.string().indexOf(placeholder);
    // Without a placeholder or a name there is no title at all, rather than a sentence with a hole
    // in it.
    if (place < 0 || location_->string().isEmpty())
        title = {};
    else
        title.replace(place, 1, {location_->string(), {.font = resvanaHeading2()}});
    ufiTitle_->setAttributedText(title);
    // Tests whether a number is known, not its value: a known 0 is shown too.
    ufiSubtitle_->setHidden(!numberOfHotels_);
    if (numberOfHotels_)
        ufiSubtitle_->setText(localizedIosSpotlightUfiLpChoose(*numberOfHotels_));
}

void RZUFILandingPageViewController::showStay()
{
    searchView_->checkinDateView()->setDate(stay().checkin());
    searchView_->checkoutDateView()->setDate(stay().checkout());
    searchView_->groupSearchOptionsView()->setGroupSearchOptions(stay().searchOptions()->guestInfo());
}

// Lifecycle

void RZUFILandingPageViewController::viewWillAppear(bool animated)
{
    DestinationPage::viewWillAppear(animated);
    if (const UINavigationController *navigation = navigationController(*this))
        setResvanaStyle(*navigation->navigationBar());
    // What follows belongs to a page in the start screen's place. A pushed page never subscribes
    // below, which makes restoreStartScreen do nothing for it.
    if (isPushed_)
        return;
    const UIImage magnifier = iconImage("ricon-search", 20);
    const auto closeItem =
        std::make_shared<UIBarButtonItem>(magnifier, UIBarButtonItemStyle::Plain, [this] { actionClose(); });
    setAccessibilityText(*closeItem->view(), "home");
    navigationItem(*this).setRightBarButtonItem(closeItem);
    installSideMenuBarButtonItem(*this);
    // Holding this subscription also marks the page as standing in for the start screen.
    backgroundSubscription_ =
        NotificationCenter::observe(UIApplicationDidEnterBackgroundNotification, [this](const auto &) {
            trackEvent("User exited app (back to search or home button)");
            if (!presentedViewController()) // a picker reports to this page
                restoreStartScreen();
        });
}

void RZUFILandingPageViewController::viewDidAppear(bool animated)
{
    UIViewController::viewDidAppear(animated);
    // A photo that is loading or loaded is kept. After an empty answer or a failed load ufiImage_
    // is null, so coming back to the page tries again.
    if (!ufiImage_ || !(ufiImage_->isLoading() || ufiImage_->isLoaded())) // roaming protection can hold it back
        downloadImage();
    downloadNumberOfHotelsForLocation();
}

void RZUFILandingPageViewController::viewDidDisappear(bool animated)
{
    UIViewController::viewDidDisappear(animated);
    // A screen presented over the page can make it disappear as well, and then the page must keep
    // its place.
    if (!presentedViewController())
        restoreStartScreen();
}

void RZUFILandingPageViewController::actionClose()
{
    // A second tap during the animation would start another one.
    navigationItem(*this).rightBarButtonItem()->setEnabled(false);
    trackEvent("Tap on close icon");
    const auto startScreen = RZUI::shared().homePage()->view()->snapshotView();
    const QRectF end = view()->bounds();
    // The picture of the start screen begins lower by the top of the search box, for example 300
    // if the box starts at 300, and slides up to cover the page.
    startScreen->setFrame(end.translated(0, searchView_->frame().top()));
    startScreen->setAlpha(0);
    view()->addSubview(startScreen);
    // The page's titles and photo fade until 0.1 s, while the picture appears between 0.066 and
    // 0.132 s. The slide ends last, at 0.33 s, and then the real start screen replaces the
    // picture.
    UIView::animate(0.1, [this] {
        titleView_->setAlpha(0);
        ufiImageView_->setAlpha(0);
    });
    UIView::animate({.duration = 0.066, .delay = 0.066}, [startScreen] { startScreen->setAlpha(1); });
    UIView::animate(
        0.33, [startScreen, end] { startScreen->setFrame(end); },
        guarded(this, [this](bool) { restoreStartScreen(); }));
}

void RZUFILandingPageViewController::restoreStartScreen()
{
    // Closing, going to the background and disappearing all lead here, and one can follow from
    // another. The first call does the work and later ones stop at this line.
    if (!backgroundSubscription_)
        return;
    // Replacing the home page may release the last other owner of this page while the method still
    // runs.
    const auto keptAlive = shared_from_this();
    // Ended before the replacement, so that a disappearance caused by it finds nothing left to do.
    backgroundSubscription_.end();
    RZUI::shared().replaceHomePage(nullptr);
}

// Photo and number of properties

void RZUFILandingPageViewController::downloadImage()
{
    // Works in two steps: the first request brings the paths of the photos, and the last path is
    // then loaded as the image. ufiImage_ is set between the two, which lets viewDidAppear see a
    // load in progress.
    photosRequest_ = requestURLImage(location_->ufiWithType(), [this](const QStringList &paths) {
        if (paths.isEmpty())
            return;
        ufiImage_ = std::make_shared<URLImage>(ServerURLFunctions::staticAssetURL(paths.last()));
        ufiImage_->loadWithCallback(guarded(this, [this](const UIImage &image, const Error &error, bool) {
            if (error)
                ufiImage_ = nullptr; // tried again on the next appearance
            else
                animateToNewUFIImage(image);
        }));
    });
}

void RZUFILandingPageViewController::animateToNewUFIImage(const UIImage &image)
{
    ufiImageView_->setImage(image);
    // The titles start in navy blue for the plain background and turn white together with the
    // arrival of the shaded photo.
    UIView::animate(1, [this] {
        ufiImageView_->setAlpha(1);
        ufiTitle_->setTextColor(Qt::white);
        ufiSubtitle_->setTextColor(Qt::white);
    });
}

void RZUFILandingPageViewController::downloadNumberOfHotelsForLocation()
{
    // Each appearance asks again, so a search still under way is given up first.
    locationSearch_.cancel();
    locationSearch_.start();
}

void RZUFILandingPageViewController::searchLocationReturnedWithResults(
    LocationSearch &, const std::vector<std::shared_ptr<const Location>> &results)
{
    // A search by name can find other places too, so the identifier with its type decides. If
    // several results match, the last one counts; if none does, the earlier number stays.
    for (const auto &found : results) {
        if (found->ufiWithType() == location_->ufiWithType())
            numberOfHotels_ = found->nr_hotels();
    }
    configureTitles();
}

// Dates and guests

void RZUFILandingPageViewController::showCalendar(bool forCheckin)
{
    // One picker serves both dates; the flag tells it which one was tapped. The answer arrives in
    // calendarDatePickerViewController.
    const auto picker = std::make_shared<RZCalendarDatePickerViewController>(stay());
    picker->setDelegate(this);
    picker->setPickStartDate(forCheckin);
    picker->presentFrom(*this);
    trackEvent("Open Search Dates");
}

void RZUFILandingPageViewController::calendarDatePickerViewController(RZCalendarDatePickerViewController &,
                                                                      QDate checkin, QDate checkout)
{
    // Sets both dates in one call, so a new check-in isn't stored beside an old check-out. The
    // views aren't touched here, as showStay updates them.
    changeStay([&](Resvana &stay) { stay.setDates(checkin, checkout); });
}

void RZUFILandingPageViewController::groupSearchDetailsViewEdit(RZGroupSearchDetailsView &summary)
{
    // A choice arrives in the base class's groupSearchOptionsViewControllerDidSelectOptions, which
    // calls the cancel method below to close the editor.
    presentGroupSearchOptions(*this, summary.groupSearchOptions(), stay().checkout(), this);
    trackEvent("Opened group search options");
    EventLog::skrell("opened_group_options");
}

void RZUFILandingPageViewController::groupSearchOptionsViewControllerDidCancel(
    RZGroupSearchOptionsViewController &editor)
{
    editor.dismissViewController(true);
}

void RZUFILandingPageViewController::actionSearch()
{
    // Another place may have been searched since the page opened.
    changeStay([this](Resvana &stay) { stay.setDestination(location_); });
    // Comes after the destination is set, so the search doesn't start with another place in the
    // stay.
    search_.performAndPresentResultsOfSearch(translatedStringForTag("searching"), false);
    trackEvent("Tap on Search");
}
