/*
 * Takes a free text from the guest, asks for confirmation and sends it through the manager. Typing
 * is copied into a draft that is keyed by resvana_id and outlives the screen, and viewDidLoad puts
 * that draft back into the text view. The main button leads to askToConfirm and from there to
 * sendRequest. Success swaps the form for a message and drops the draft; failure leaves both in
 * place for another try.
 */
#include "iPhoneUI/ViewControllers/Manage/Requests/RZSpecialRequestsViewController.h"

#include "Core/Managing/ChangeEvents.h"
#include "Core/Support/Identity/UnsentTexts.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Foundation/Singletons.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Presentation/Alerts/RKActionSheet.h"
#include "UI/ViewUtilities/ScreenTraits.h"

static constexpr const char *freeTextCategory = "Manage resvana special request";

// Returns a reference into one shared store, so assigning to the result or clearing it changes the
// stored draft itself.
static QString &unsentRequest(const RZRemoteResvanaManager &manager)
{
    return singleton([] { return UnsentTexts<QString, QString>(); })[manager.resvana()->resvana_id];
}

RZSpecialRequestsViewController::RZSpecialRequestsViewController(std::shared_ptr<RZRemoteResvanaManager> manager)
    : ReservationChangeScreen("ios_pb_ask_question"_tag, freeTextCategory), manager_(std::move(manager)),
      textView_(std::make_shared<UITextView>()),
      textChanges_(NotificationCenter::observe(UITextViewTextDidChangeNotification, textView_.get(),
                                               [this](const auto &...) { textViewDidChange(); }))
{
    textView_->setFont(resvanaSubtitle());
    textView_->setAccessibilityLabel(title());
    activate({textView_->height() == (iPhone5ScreenOrLarger() ? 110 : 70)});
}

void RZSpecialRequestsViewController::viewDidLoad()
{
    ReservationChangeScreen::viewDidLoad();
    setExplanation([] {
        return Explanation{translatedStringForTag("ios_pb_well_send") + '\n'
                           + translatedStringForTag("ios_myresvana_special_request_not_guaranteed")};
    });
    showMainButton("submit_request"_tag, [this] { askToConfirm(); });
    textView_->setText(unsentRequest(*manager_));
    // The restored draft decides the first state of the button: a draft of two spaces trims to
    // nothing and leaves it disabled, while "Late arrival" enables it.
    mainButton().setEnabled(!textView_->text().trimmed().isEmpty());
}

void RZSpecialRequestsViewController::viewDidAppear(bool animated)
{
    ReservationChangeScreen::viewDidAppear(animated);
    textView_->becomeFirstResponder();
}

std::vector<ReservationChangeScreen::Section> RZSpecialRequestsViewController::makeSections()
{
    // The rows are rebuilt after a successful send, and returning no sections then takes the text
    // view off the screen.
    if (changeHasBeenConfirmed_)
        return {};
    const auto cell = std::make_shared<UITableViewCell>();
    cell->setIsAccessibilityElement(false);
    addFillingSubview(*cell->contentView(), textView_, {0, 10, 0, 10});
    return {{nullptr, {{cell}}}};
}

void RZSpecialRequestsViewController::textViewDidChange()
{
    // The draft keeps the text untrimmed, as sendRequest sends it; trimming serves the enabled
    // check alone.
    unsentRequest(*manager_) = textView_->text();
    mainButton().setEnabled(!textView_->text().trimmed().isEmpty());
    // QString::size counts UTF-16 units, so an emoji outside the basic plane adds 2 to the
    // reported amount.
    GoogleAnalyticsHelper::trackEvent("special request character amount", freeTextCategory, {},
                                      double(textView_->text().size()));
}

void RZSpecialRequestsViewController::askToConfirm()
{
    textView_->resignFirstResponder();
    const auto clicked = [this](RKActionSheet &sheet, int index) {
        // Sending hangs on the index not being that of the cancel button, so a further button on
        // the sheet would send too.
        if (index != sheet.cancelButtonIndex())
            sendRequest();
    };
    std::make_shared<RKActionSheet>(
        translatedStringForTag("special_request_confirm_subtitle"), translatedStringForTag("cancel"), QString(),
        QStringList{translatedStringForTag("send_request_confirm_ok")}, guarded(this, clicked))
        ->showInView(*view());
}

void RZSpecialRequestsViewController::sendRequest()
{
    showLoading("pb_ios_loading_manage_resvana");
    // The loading state ends before the result is looked at, so that neither an alert nor the
    // confirmation appears beneath it.
    manager_->setSpecialRequestsText(textView_->text(), guarded(this, [this](const Error &error) {
                                         hideLoading();
                                         logReservationEvent("native_manage_resvana_submit_special_request",
                                                             *manager_->resvana(), error ? "fail" : "success");
                                         if (!error)
                                             return showConfirmation();
                                         // The generic alert is a fallback for errors that
                                         // showUnconfirmedRequestAlert declines by returning
                                         // false; the failure is tracked in both cases.
                                         if (!showUnconfirmedRequestAlert(error))
                                             showChangeFailedAlert();
                                         GoogleAnalyticsHelper::trackEvent("special request failed", freeTextCategory);
                                         trackPostResvanaError("PB - Special request failed", error);
                                     }));
}

void RZSpecialRequestsViewController::showConfirmation()
{
    // Must be set before reloadRows, because makeSections reads it to leave out the form.
    changeHasBeenConfirmed_ = true;
    // Without this, opening the screen again for the same reservation would offer the text that
    // was just sent.
    unsentRequest(*manager_).clear();
    reloadRows();
    showOutcome([] { return Explanation{translatedStringForTag("pb_ios_special_request_confirmation_message")}; });
    showMainButton("pb_ios_check_in_out_confirmation_back_button"_tag, [this] { leave(); });
    GoogleAnalyticsHelper::trackEvent("special request successful", freeTextCategory);
    EventLog::skrell("free_form_request_sent");
    GoogleAnalyticsHelper::trackEvent("Free form request sent", "Self Service");
}
