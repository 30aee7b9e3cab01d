/*
 * Sets up the first step, fills its table and keeps it in line with the stay, the language and the
 * account. Changes meet in updateTableViewFields, which rebuilds the sections from fields_,
 * refreshes the two cells this screen owns and reloads the table. The table methods answer for
 * those two cells and for the first section's header, and leave the rest to
 * FormStepViewController. Each appearance first looks for a changed account and then loads prices
 * that are missing or old.
 */
#include "iPhoneUI/ViewControllers/Reserving/Steps/Guests/ResvanaProcess1ViewController.h"

#include "Core/Account/RZUserProfileService.h"
#include "Core/DataModel/Reservation/FormInProgress.h"
#include "Core/DataModel/Reservation/ResvanaPrices.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Rooms/RoomSelection.h"
#include "Core/Support/ApplicationServices.h"
#include "Core/Support/Identity/UserProfileNotification.h"
#include "Core/Tracking/Funnel/RZUFFunnelTrafficTracking.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Containers/Navigation/UINavigationItem.h"
#include "Platform/Controls/UIBarButtonItem.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Buttons/BarButtons.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/Navigation/Routes/GalleryRoutes.h"
#include "UI/Photos/GalleryImages.h"
#include "UI/Presentation/Alerts/ErrorAlerts.h"
#include "UI/StaySummary/Loyalty/RZResvanaProcessLumaroBenefitsCell.h"
#include "UI/StaySummary/ResvanaProcessDealHeaderView.h"
#include "iPhoneUI/ViewControllers/Reserving/Steps/Overview/ResvanaDetailHotelCell.h"

// Both header methods compare with this index: one adds the deal banner, the other measures the
// result. They have to agree, or the banner gets the wrong height.
static constexpr int resvanaDetailsSectionIndex = 0;

// The members take the stay from resvana(), since the parameter has already been moved into the
// base class when they are initialized.
ResvanaProcess1ViewController::ResvanaProcess1ViewController(std::shared_ptr<Resvana> stay)
    : FormStepViewController(std::move(stay), 1),
      modalRoomSelectionExperimentActive_(modalRoomSelectionExperimentActive()), fields_(resvana()), prices_(resvana())
{
}

void ResvanaProcess1ViewController::viewDidLoad()
{
    FormStepViewController::viewDidLoad();
    // Without a step two this screen makes the reservation itself, so it drops its title and its
    // button offers booking instead of proceeding.
    const bool isLastStep = fields_.shouldSkipLastStep();
    if (isLastStep)
        setTitle({});
    showTranslation(*formView().nextButton, isLastStep ? "book_now"_tag : "proceed"_tag);
    formView().securityView->setHidden(true);
    showTranslation(*formView().languageLabel, "enter_english_or_hotel");
    showLanguageNote();
    // The cells must exist before updateTableViewFields, which dereferences both.
    makeCells();
    updateNavigationItems();
    updateTableViewFields();

    // Both handlers capture this without a guard, so the subscriptions are kept in members and
    // must not outlive the screen.
    addonChanges_ = NotificationCenter::observe(RZResvanaActiveAddonsDidChangeNotification, resvana().get(),
                                                [this](const Notification &) { updateTableViewFields(); });
    profileChanges_ = NotificationCenter::observe(UserProfileChangedNotification,
                                                  [this](const Notification &) { reloadIfAccountChanged(); });
}

void ResvanaProcess1ViewController::updateTexts()
{
    FormStepViewController::updateTexts();
    showLanguageNote();
    updateTableViewFields();
}

void ResvanaProcess1ViewController::showLanguageNote()
{
    // The note is hidden for alphabetic languages. updateTexts calls this again so that it follows
    // a change of language.
    formView().languageView->setHidden(ResvanaI18N::currentLanguageCode().isAlphabetic());
}

void ResvanaProcess1ViewController::viewWillAppear(bool animated)
{
    FormStepViewController::viewWillAppear(animated);
    // The session may have expired during a submission.
    reloadIfAccountChanged();
}

void ResvanaProcess1ViewController::viewDidAppear(bool animated)
{
    FormStepViewController::viewDidAppear(animated);
    // A form that is outdated or has lost its stay is about to be left, so it neither counts as an
    // arrival nor loads prices.
    if (isOutdated() || hasLostStay())
        return;
    RZUFFunnelTrafficTracking::trackUserArriveToBookProcess(*resvana()->searchOptions());
    // viewWillAppear may just have started a load for a changed account, so a running one isn't
    // started twice. During a submission the prices must stay as sent.
    if (!prices_.areCurrent() && !prices_.isLoading() && !hasSubmitted())
        reloadPrices(FormPrices::Dialog::None);
}

// Not in the destructor, which also runs when the application ends.
void ResvanaProcess1ViewController::didMoveToParentViewController(UIViewController *parent)
{
    FormStepViewController::didMoveToParentViewController(parent);
    // A null parent means that the screen has left its container. Being covered by step two
    // doesn't count, so the form remains in progress there.
    if (!parent)
        cleanupUserFillsOutResvanaProcessForm();
}

void ResvanaProcess1ViewController::makeCells()
{
    ResvanaDetailHotelCell::Actions actions{.openPictures = guarded(this, [this] { openPictures(); })};
    // Outside the experiment the action stays empty, and the cell has nothing to call for adding a
    // room.
    if (modalRoomSelectionExperimentActive_)
        actions.addRoom = guarded(this, [this] { actionShowAddRoomController(); });
    // Both cells are made once and shown again after each reload, unlike the sections, which are
    // replaced.
    hotelCell_ = std::make_shared<ResvanaDetailHotelCell>(resvana(), actions);
    lumaroBenefitsCell_ = std::make_shared<RZResvanaProcessLumaroBenefitsCell>();
}

void ResvanaProcess1ViewController::updateNavigationItems()
{
    const auto item = [this](TranslationTag title, void (ResvanaProcess1ViewController::*action)()) {
        return barButton(title, guarded(this, [this, action] { (this->*action)(); }));
    };
    using Self = ResvanaProcess1ViewController;
    if (modalRoomSelectionExperimentActive_)
        navigationItem(*this).setLeftBarButtonItem(item("cancel"_tag, &Self::actionDismiss));
    // The button depends on the sign-in state at this moment, so reloadIfAccountChanged has to
    // call this method again.
    const bool isSignedIn = RZUserProfileService::instance().isAuthenticated();
    navigationItem(*this).setRightBarButtonItem(isSignedIn ? item("logout"_tag, &Self::actionLogout)
                                                           : item("login"_tag, &Self::actionLogin));
}

void ResvanaProcess1ViewController::updateTableViewFields()
{
    rememberShownSelection();
    // Sections and cells are brought up to date before reloadTable, because the table then asks
    // for rows and heights based on them.
    sections() = fields_.makeSections();
    hotelCell_->update();
    lumaroBenefitsCell_->setHotel(*resvana()->hotel(), totalLumaroDiscount(*resvana()));
    reloadTable();
    // A covered form doesn't leave from here. actionProceed checks for a lost stay again.
    if (isVisible())
        leaveIfRoomsWereLost();
}

void ResvanaProcess1ViewController::openPictures()
{
    // If there are no pictures, the user gets a message only when offline. Online, the tap does
    // nothing.
    if (const auto images = imagesForHotel(*resvana()->hotel()); !images.empty())
        open(*this, GalleryRoute{.images = images, .hidesBottomBar = true});
    else if (!ApplicationServices::shared().online())
        showNoInternetMessage();
}

void ResvanaProcess1ViewController::actionDismiss()
{
    // Cancelling gives up the selection, so the counts are cleared before the screen below appears
    // again.
    resvana()->clearBookedCountForAllRooms();
    if (UINavigationController *navigation = navigationController(*this))
        navigation->popViewController(true);
}

bool ResvanaProcess1ViewController::navigationControllerShouldPopOnBackButton(UINavigationController &navigation)
{
    const auto &screens = navigation.viewControllers();
    // This screen is the last on the stack, and the one before it is where the back button leads:
    // with three screens, that is index 1. With fewer than two, or if that screen isn't a
    // RoomChoosingScreen, the pointer is null and no goal is tracked.
    const auto *below =
        screens.size() < 2 ? nullptr : dynamic_cast<RoomChoosingScreen *>(screens[screens.size() - 2].get());
    if (below) {
        trackPredefinedGoal(below->isRoomList() ? "back_to_rooms_list_from_resvana_iphone"
                                                : "back_to_room_info_from_resvana_iphone");
    }
    // The pop is always allowed. The method only uses the occasion for tracking.
    return true;
}

// Table

std::shared_ptr<UITableViewCell> ResvanaProcess1ViewController::ownCellForRow(const IndexPath &path) const
{
    // Null means that the base class provides the row. Cell and height both go through this
    // choice, so they can't disagree about who owns a row.
    switch (resvanaDetailAt(sections(), path)->type()) {
    case ResvanaDetailType::Overview: return hotelCell_;
    case ResvanaDetailType::LumaroFreebies: return lumaroBenefitsCell_;
    default: return nullptr;
    }
}

std::shared_ptr<UITableViewCell> ResvanaProcess1ViewController::tableViewCellForRowAtIndexPath(UITableView &table,
                                                                                               const IndexPath &path)
{
    const auto cell = ownCellForRow(path);
    return cell ? cell : FormStepViewController::tableViewCellForRowAtIndexPath(table, path);
}

double ResvanaProcess1ViewController::tableViewHeightForRowAtIndexPath(UITableView &table, const IndexPath &path)
{
    const auto cell = ownCellForRow(path);
    // An own cell is measured with its current content, so its height can follow a benefits cell
    // that has been expanded.
    return cell ? fittingHeight(*cell) : FormStepViewController::tableViewHeightForRowAtIndexPath(table, path);
}

std::shared_ptr<UIView> ResvanaProcess1ViewController::tableViewViewForHeaderInSection(UITableView &table, int section)
{
    auto title = FormStepViewController::tableViewViewForHeaderInSection(table, section);
    const auto deal =
        section == resvanaDetailsSectionIndex ? ResvanaProcessDealHeaderView::forResvana(*resvana()) : nullptr;
    // Without a deal, the base class's header is used unchanged. Otherwise the banner is stacked
    // above it in a new view.
    if (!deal)
        return title;
    const auto banner = withMargins(deal, {10, 9, 0, 9});
    auto header = std::make_shared<UIView>();
    addFillingSubview(*header, columnOf({banner, title}));
    return header;
}

double ResvanaProcess1ViewController::tableViewHeightForHeaderInSection(UITableView &table, int section)
{
    if (section != resvanaDetailsSectionIndex)
        return FormStepViewController::tableViewHeightForHeaderInSection(table, section);
    // The header is built once more just to be measured, so the height includes the banner exactly
    // when there is one.
    return fittingHeight(*tableViewViewForHeaderInSection(table, section));
}

void ResvanaProcess1ViewController::tableViewDidSelectRowAtIndexPath(UITableView &table, const IndexPath &path)
{
    FormStepViewController::tableViewDidSelectRowAtIndexPath(table, path);
    // viewDidLoad has already created the benefits cell, so the null returned for an ordinary row
    // can't equal it.
    if (ownCellForRow(path) == lumaroBenefitsCell_)
        lumaroBenefitsCell_->toggleExpandedInView(table);
}

void ResvanaProcess1ViewController::textFieldDidBeginEditing(UITextField &field)
{
    FormStepViewController::textFieldDidBeginEditing(field);
    // Entering a field is enough to mark the form as in progress, even if no text changes.
    setUserFillsOutResvanaProcessForm(true);
}

void ResvanaProcess1ViewController::textFieldDidEndEditing(UITextField &field)
{
    FormStepViewController::textFieldDidEndEditing(field);
    // The fields are told only after the base class has dealt with the end of editing.
    fields_.didEndEditing(field);
}
