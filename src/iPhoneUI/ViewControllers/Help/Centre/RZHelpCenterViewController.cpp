/*
 * Composes the start of the help centre from the last reservation: its card and options if there
 * is one, otherwise buttons to import one or sign in, and in both cases the way to more help. The
 * data source in latest_ and changes of the profile call reload(), which has makeSections()
 * describe the list anew. The actions of the options ask latest_ for the reservation when they are
 * tapped, not when the list is built.
 */
#include "iPhoneUI/ViewControllers/Help/Centre/RZHelpCenterViewController.h"

#include "Core/Account/RZUserProfileService.h"
#include "Core/Confirmation/Contact/ManageEligibility.h"
#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/Localization/Strings/AccountStrings.h"
#include "Core/Managing/MessagingEntryPoints.h"
#include "Core/Support/IconGlyph.h"
#include "Core/Support/Identity/UserProfileNotification.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Views/UIScreen.h"
#include "UI/Navigation/PhoneCalls.h"
#include "UI/Navigation/Routes/AccountRoutes.h"
#include "UI/Navigation/Routes/ReservationRoutes.h"
#include "UI/Navigation/Routes/TripRoutes.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"
#include "iPhoneUI/ViewControllers/Help/Centre/HelpItems.h"
#include "iPhoneUI/ViewControllers/Help/Centre/RZHelpCenterLatestResvanaInfoCell.h"
#include "iPhoneUI/ViewControllers/Help/Centre/RZMoreHelpViewController.h"

// Rows are separated by a hairline of the background.
RZHelpCenterViewController::RZHelpCenterViewController()
    : HelpListViewController("lu_help_centre_name"_tag, 1 / UIScreen::main().scale())
{
}

void RZHelpCenterViewController::viewDidLoad()
{
    // The data source can call back from within its constructor, when latest_ has no value yet.
    // That does no harm because reload() does nothing until the base class has created the list,
    // so this must stay before HelpListViewController::viewDidLoad().
    latest_.emplace([this] { reload(); });
    // Signing in or out decides whether the sign-in button is offered.
    profileChanges_ = NotificationCenter::observe(UserProfileChangedNotification, [this](const auto &) { reload(); });
    // Comes last, as it runs makeSections(), which reads latest_.
    HelpListViewController::viewDidLoad();
}

void RZHelpCenterViewController::viewWillAppear(bool animated)
{
    HelpListViewController::viewWillAppear(animated);
    // Coming back to this screen gives a failed request another chance. Without a failure this
    // does nothing.
    latest_->retry();
}

std::vector<HelpListViewController::Section> RZHelpCenterViewController::makeSections()
{
    // The names decide what is animated. When a reservation appears, "latest" comes in and
    // "import" goes, while "general" is in both lists and is reloaded in place.
    std::vector<Section> sections;
    if (latest_->resvana()) {
        sections.push_back(latestResvanaSection());
    } else {
        sections.push_back({"import", {helpButton("import_myresvana"_tag, [this] { importResvana(); })}});
        if (!RZUserProfileService::instance().isAuthenticated())
            sections.push_back({"sign-in", {helpButton("sign_in"_tag, [this] { open(*this, SignInRoute{}); })}});
    }
    sections.push_back({"general", {helpButton("lu_help_centre_still_need_help"_tag, [this] { showMoreHelp(); })}});
    return sections;
}

HelpListViewController::Section RZHelpCenterViewController::latestResvanaSection()
{
    const auto resvana = latest_->resvana();
    const auto card = std::make_shared<RZHelpCenterLatestResvanaInfoCell>(*resvana);
    // Shared by the card and the button at the end of the section, which both lead to the list of
    // reservations.
    const auto showAll = [this] { open(*this, MyResvanasRoute{}); };
    card->onTap(showAll);
    Section section{"latest", {helpHeader("lu_help_centre_need_help_latest_b"_tag), card}};

    const auto add = [&](TranslationTag title, const QString &glyph, std::function<void()> action) {
        section.items.push_back(helpOption(title, glyph, std::move(action)));
    };
    // The spinner stands in for all options, even those that don't depend on the answer, so the
    // rows appear together once it has arrived.
    if (latest_->areOptionsBeingLoaded()) {
        section.items.push_back(helpLoadingItem());
    } else {
        if (canManageResvana(*resvana))
            add("ios_pb_option_manage_resvana"_tag, IconGlyph::editDocument,
                [this] { open(*this, ManageReservationRoute{.resvana = latest_->resvana()}); });
        if (shouldShowMessagingEntryPoint(*resvana))
            add("ios_p2g_entrypoint_resvana_msg_cta"_tag, "ricon-message", [this] { messageTheProperty(); });
        // callProperty() reads the hotel without checking it and relies on this condition for
        // that.
        if (!orEmpty(resvana->hotel).phoneNumber.isEmpty() && hasPhoneCapability())
            add("ios_pb_myres_call_property"_tag, "ricon-phone", [this] { callProperty(); });
        // A value that isn't set counts as no, so the option is missing until it is known to be
        // allowed. The same goes for cancelling below.
        if (resvana->canChangeDates.value_or(false))
            add("pb_ios_change_dates_button"_tag, IconGlyph::editCalendar,
                [this] { open(*this, ChangeReservationDatesRoute{latest_->manager()}); });
        if (resvana->canCancel.value_or(false))
            add("cancel_resvana"_tag, "ricon-cancel",
                [this] { open(*this, CancelReservationRoute{.manager = latest_->manager()}); });
    }
    section.items.push_back(helpOutlineButton("lu_help_centre_see_all_resvanas"_tag, showAll));
    return section;
}

// Actions

void RZHelpCenterViewController::messageTheProperty()
{
    GoogleAnalyticsHelper::trackEvent("Entry Point", "iOS Messaging", "Help Center");
    open(*this, MessageThreadRoute{latest_->resvana()->resvana_id});
}

void RZHelpCenterViewController::callProperty()
{
    const auto resvana = latest_->resvana();
    // Copied into the callback, so the number that gets called is the one the question was about,
    // even if the reservation is replaced while the message is open.
    const QString number = resvana->hotel->phoneNumber;
    // Without a name the question shows the number, so it still says who will be called.
    const QString name = resvana->hotelName.isEmpty() ? number : resvana->hotelName;
    showMessage({}, localizedLuHelpCentreConfirmCall(name), translatedStringForTag("lu_help_centre_cancel_call"),
                {translatedStringForTag("lu_help_centre_yes_confirm_call")}, [number](int index) {
                    // Index 1 stands for the button that confirms. With another index nothing is
                    // called.
                    if (index == 1)
                        callPhone(number);
                });
}

void RZHelpCenterViewController::importResvana()
{
    const QString event = "Import resvana", category = "Single Resvana View Controller";
    GoogleAnalyticsHelper::trackEvent(event, category);
    // The log gets one string, "Single Resvana View Controller Import resvana", where analytics
    // takes the two parts separately.
    EventLog::skrell(category + ' ' + event);
    trackCustomGoal(1, "ios_improved_resvana_import_screen");
    open(*this, ImportResvanaRoute{});
}

void RZHelpCenterViewController::showMoreHelp()
{
    // May pass null, which the next screen accepts. That screen keeps the reservation it was given
    // and doesn't follow later changes.
    pushScreen(*this, [this] { return std::make_shared<RZMoreHelpViewController>(latest_->resvana()); });
}
