/*
 * Lists what a guest can do with a finished reservation, such as sharing, saving or printing it,
 * in a table with up to three sections. setResvana stores the record and calls reload, which works
 * out the guide, the options and the visible sections before the table asks for them. The table's
 * callbacks then translate a section's index through that list. Each option carries its own
 * action, so a tap just runs it. Actions that change the record end in setResvana again, which
 * refreshes the rows.
 */
#include "iPhoneUI/ViewControllers/Confirmation/ConfirmationActionsTable.h"

#include "Core/Confirmation/Details/ConfirmationTracking.h"
#include "Core/Confirmation/Details/PreTripEmail.h"
#include "Core/Confirmation/Details/RZPassKit.h"
#include "Core/Confirmation/Summary/TravelPurposeTitle.h"
#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Networking/ReservationCalls/ResvanaUpdates.h"
#include "Core/Support/Identity/AccountSession.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/RZCrashlyticsWrapper.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Containers/Alerts/UIActionSheet.h"
#include "Platform/Controls/UIImageView.h"
#include "Platform/Foundation/SessionSingletons.h"
#include "Platform/Scrolling/Tables/UITableViewCell.h"
#include "Platform/Views/Arrangement.h"
#include "Platform/Views/UIViewController.h"
#include "UI/Confirmation/CustomerService/ResvanaConfirmationCityGuideCell.h"
#include "UI/Confirmation/CustomerService/TravelPurposeChange.h"
#include "UI/Confirmation/Saving/ResvanaSharing.h"
#include "UI/Confirmation/Saving/SaveResvanaController.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Navigation/Router.h"
#include "UI/Navigation/Routes/GuideRoutes.h"
#include "UI/Presentation/Alerts/ActionSheetButtons.h"
#include "UI/Presentation/Alerts/ErrorAlerts.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"
#include "UI/Presentation/Cells/RZExpandedTableView.h"
#include "UI/Sharing/RZShareMessagePresenter.h"
#include "iPhoneUI/ViewControllers/Confirmation/RZCancellationNotificationOptInCell.h"

// The icon has a fixed width of 28 points, so the titles line up even if the images differ in
// width. The title may take as many lines as it needs, and the automatic row height set in the
// constructor follows it.
static std::shared_ptr<UITableViewCell> makeOptionCell(const QString &title, const QString &imageName)
{
    const auto label = styledLabel(title, resvanaSystemFourteen(), resvanaNavyBlueColor(), 0);
    const auto icon = std::make_shared<UIImageView>(UIImage::named(imageName));
    auto cell = std::make_shared<UITableViewCell>();
    addFillingSubview(*cell->contentView(), rowOf({icon, label}, 12, UIStackViewAlignment::Center), {10, 20, 10, 8});
    activate({icon->width() == 28});
    cell->setAccessoryType(UITableViewCellAccessoryType::DisclosureIndicator);
    return cell;
}

// Keeps references to the screen and the saver, so both must outlive this object. The table calls
// back into it for its contents and for taps.
ConfirmationActionsTable::ConfirmationActionsTable(UIViewController &screen, SaveResvanaController &saver)
    : screen_(screen), saver_(saver), table_(std::make_shared<RZExpandedTableView>(QRectF(), UITableViewStyle::Grouped))
{
    table_->setBackgroundColor(Qt::transparent);
    // UIKit scrolls to the top on a tap on the status bar only if a single visible scroll view
    // accepts it, so this table stays out.
    table_->setScrollsToTop(false);
    table_->setRowHeight(UITableViewAutomaticDimension);
    table_->setDataSource(this);
    table_->setDelegate(this);
}

std::shared_ptr<UIView> ConfirmationActionsTable::view() const
{
    return table_;
}

// Needs a record that isn't null, as the following steps read from it at once.
void ConfirmationActionsTable::setResvana(std::shared_ptr<RZCompletedResvana> resvana)
{
    resvana_ = std::move(resvana);
    // The reminder cell is created at most once and survives later calls, so it keeps its state
    // when the record is refreshed. In variant 0 there is none. Its callback reloads the table,
    // because its visibility can change.
    if (!reminder_ && trackVariant(tagForDevice("pb_free_cancellation_notification_toggle")) != 0)
        reminder_ = std::make_shared<RZCancellationNotificationOptInCell>(resvana_->resvana_id, [this] { reload(); });
    reload();
}

void ConfirmationActionsTable::reload()
{
    // A cancelled reservation gets no guide. Without a hotel, an empty one supplies the city's
    // number for the lookup.
    guide_ = resvana_->cancelled ? std::nullopt
                                 : CityGuideStore::shared().getCityGuideForUFI(orEmpty(resvana_->hotel).city_id);
    options_ = offeredOptions();
    // The order of these additions is the order on the screen, and the indices shift with what is
    // present: with a guide but no reminder, section 0 is the guide and section 1 the options. The
    // list has to be complete before reloadData, since the callbacks read it. The options section
    // is always there.
    sections_.clear();
    if (reminder_ && reminder_->shouldBeVisible())
        sections_.push_back(Section::Reminder);
    if (guide_)
        sections_.push_back(Section::Guide);
    sections_.push_back(Section::Options);
    table_->reloadData();
}

// The order of the calls is the order of the rows. Five options are always offered; WeChat, the
// pass and the email depend on a check, so there are five to eight rows. The actions read resvana_
// when they run, not when they are created, and so work with the current record.
std::vector<ConfirmationActionsTable::Option> ConfirmationActionsTable::offeredOptions()
{
    std::vector<Option> options;
    const auto offer = [&](const QString &title, const QString &imageName, std::function<void()> action) {
        options.push_back({title, imageName, std::move(action)});
    };
    offer(translatedStringForTag("ios_bconf_share_this_resvana"), "IconShare", [this] { shareResvana(); });
    if (RZWechatShare::shouldShowWechatShareOption())
        offer(translatedStringForTag("ios_hp_send_wechat_friend_chat_zhcn"), "IconWechat",
              [this] { shareToWechatFriend(); });
    if (RZPassKit::canAddPassFor(*resvana_))
        offer(RZPassKit::addPassTitle(), "IconPassbook", [this] { saver_.saveResvanaToPassBook(*resvana_); });
    offer(translatedStringForTag("add_to_cal"), "IconRoundedCalendar",
          [this] { SaveResvanaController::saveResvanaToCalendar(*resvana_); });
    offer(translatedStringForTag("ios_rhpb_confirmation_print_cta"), "IconRoundedPrint",
          [this] { SaveResvanaController::printResvanaPDF(*resvana_); });
    offer(translatedStringForTag("save_details"), "IconRoundedCamera",
          [this] { saver_.saveResvanaToPhotosAlbum(*resvana_); });
    // The title shows the purpose chosen so far, which is why the options must be built again
    // after a change.
    offer(travelPurposeTitle(resvana_->travelPurpose), "IconRoundedSuitcase", [this] { chooseTravelPurpose(); });
    if (canRequestPreTripEmail(*resvana_))
        offer(translatedStringForTag("bbse_request_pre_trip_email_pb"), "IconEmail", [this] { requestPreTripEmail(); });
    return options;
}

int ConfirmationActionsTable::tableViewNumberOfRowsInSection(UITableView &, int section)
{
    return sectionAt(section) == Section::Options ? int(options_.size()) : 1;
}

std::shared_ptr<UITableViewCell> ConfirmationActionsTable::tableViewCellForRowAtIndexPath(UITableView &,
                                                                                          const IndexPath &path)
{
    // The same cell object each time, unlike the other rows, whose cells are created anew for each
    // request.
    if (sectionAt(path.section) == Section::Reminder)
        return reminder_;
    if (sectionAt(path.section) == Section::Guide)
        return std::make_shared<ResvanaConfirmationCityGuideCell>(*resvana_, true);
    const Option &option = options_[size_t(path.row)];
    return makeOptionCell(option.title, option.imageName);
}

// Called only for the guide's section, which exists only when guide_ has a value. The guide can be
// for another city than the hotel's: if the numbers differ, as for a hotel in a suburb, the title
// names the guide's city.
QString ConfirmationActionsTable::guideHeaderTitle() const
{
    return guide_->cityUFI == orEmpty(resvana_->hotel).city_id
        ? translatedStringForTag("ios_conf_banner_cg_free_banner")
        : translatedStringForTag("ios_guides_suburbs_conf", guide_->cityName);
}

double ConfirmationActionsTable::tableViewHeightForHeaderInSection(UITableView &, int section)
{
    // The reminder has no header view, so 10 points serve as plain spacing; the other sections
    // need 45 for a title of up to two lines.
    return sectionAt(section) == Section::Reminder ? 10 : 45;
}

std::shared_ptr<UIView> ConfirmationActionsTable::tableViewViewForHeaderInSection(UITableView &, int section)
{
    if (sectionAt(section) == Section::Reminder)
        return nullptr;
    const auto label =
        styledLabel(sectionAt(section) == Section::Guide ? guideHeaderTitle() : translatedStringForTag("actions"),
                    resvanaHeading1Bold(), resvanaNavyBlueColor());
    label->setTextAlignment(TextAlignment::Center);
    label->setNumberOfLines(2);
    label->setMinimumScaleFactor(0.6);
    label->setAccessibilityTraits(TraitHeader);
    return withMargins(label, {0, 8, 0, 8});
}

void ConfirmationActionsTable::tableViewDidSelectRowAtIndexPath(UITableView &table, const IndexPath &path)
{
    // Comes first, so the row doesn't stay highlighted behind whatever the action opens.
    table.deselectRowAtIndexPath(path, true);
    // A tap on this row starts nothing here; the cell has its own callback to reload the table.
    if (sectionAt(path.section) == Section::Reminder)
        return;
    if (sectionAt(path.section) == Section::Guide)
        return showCityGuide();
    // Copied, because an action may reload the options.
    const auto action = options_[size_t(path.row)].action;
    action();
}

void ConfirmationActionsTable::showCityGuide()
{
    RZCrashlyticsWrapper::setSelector("showCityGuide", screen_);
    // Not run here but handed to the route as its opened callback.
    const auto track = [] {
        EventLog::skrell("city_guides_opened", QVariantMap{{"source", "confirmation"}, {"new_landing", 1}});
        trackConfirmationEvent("Show city guide");
    };
    open(screen_, CityGuideRoute{.cityUFI = guide_->cityUFI, .opened = track});
}

void ConfirmationActionsTable::shareResvana()
{
    // Tracked before anything is presented, so the event counts taps on the option, not completed
    // shares.
    trackConfirmationEvent("Share");
    RZShareMessagePresenter(shareMessageWithResvana(*resvana_), screen_).showShareMessage();
}

void ConfirmationActionsTable::shareToWechatFriend()
{
    trackConfirmationEvent("Share to Wechat");
    wechatActivityForResvana(*resvana_).performActivity();
}

void ConfirmationActionsTable::chooseTravelPurpose()
{
    // The sheet can still be open when this object is gone, so each action is guarded by it. The
    // purpose is copied into the action, as the parameter ends with this call.
    const auto choice = [this](TravelPurpose purpose) {
        return ActionSheetButton{travelPurposeTitle(purpose),
                                 guarded(this, [=, this] { changeTravelPurpose(purpose); })};
    };
    // The title is the same text that the option shows while no purpose has been chosen.
    const auto sheet = std::make_shared<UIActionSheet>(travelPurposeTitle(TravelPurpose::NotGiven));
    addButtons(*sheet,
               {choice(TravelPurpose::Business),
                choice(TravelPurpose::Leisure),
                {translatedStringForTag("cancel"), {}, ActionSheetButtonKind::Cancel}});
    sheet->showInView(*screen_.view());
}

void ConfirmationActionsTable::changeTravelPurpose(TravelPurpose purpose)
{
    // The record changes only after success. On an error the row keeps its old title.
    markTravelPurposeWithAlert(resvana_, purpose, guarded(this, [this, purpose](const Error &error) {
                                   if (error)
                                       return;
                                   // The store may have replaced the record meanwhile.
                                   resvana_->updateTravelPurpose(purpose);
                                   // Goes through setResvana to rebuild the options, whose titles
                                   // are fixed when they are created. The parameter is taken by
                                   // value, so passing the member and moving it back is harmless.
                                   setResvana(resvana_);
                               }));
}

// The numbers of the reservations whose request is running. It goes on when the screen is closed.
static QSet<QString> &runningPreTripEmailRequests()
{
    return sessionSingleton([] { return QSet<QString>(); });
}

void ConfirmationActionsTable::requestPreTripEmail()
{
    // Copied, so that the completion below needs neither this object nor its record.
    const QString number = resvana_->resvana_id;
    // Tapping again while the request runs does nothing. The set belongs to the session and not to
    // this object, so this also holds after the screen has been closed and reopened.
    if (runningPreTripEmailRequests().contains(number))
        return;
    // Entered before the request starts, so that the completion finds the number to remove however
    // early it runs.
    runningPreTripEmailRequests().insert(number);
    // Captures only the number and can therefore run after this object is gone. The number is
    // removed on success and on failure, so a failed request can be tried again.
    const auto finish = [number](const Error &error) {
        runningPreTripEmailRequests().remove(number);
        if (error)
            showMessage(translatedStringForTag(textFor(error).message), translatedStringForTag("pb_sreq_error_title"));
        else
            showMessage(translatedStringForTag("bbse_request_pre_trip_email_pb"), translatedStringForTag("done"));
    };
    // Detaching gives up the handle, so the request doesn't depend on this object's lifetime.
    requestPretripEmail(number, AccountSession::current().guard(finish)).detach();
}
