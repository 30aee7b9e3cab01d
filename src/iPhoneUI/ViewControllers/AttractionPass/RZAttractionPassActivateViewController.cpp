/*
 * Takes the payment for a pass with a stored card or a newly entered one. showContent builds the
 * page from the profile's usable cards, and does so again when the profile changes. The pay button
 * and the card form both lead to activatePassWithCreditCard, which ends in closePurchase or in an
 * alert. userCreditCards_, rows_ and selectedCardIndex_ have to change together, as row i shows
 * card i and the index means nothing without cards.
 */
#include "iPhoneUI/ViewControllers/AttractionPass/RZAttractionPassActivateViewController.h"

#include "Core/Account/RZUserProfileService.h"
#include "Core/Account/SignedInProfile.h"
#include "Core/Account/UserGreeting.h"
#include "Core/AttractionPass/RZAttractionNetworkService.h"
#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Stores/Reservations/AggregateResvanaCloud.h"
#include "Core/Support/Errors/ResvanaError.h"
#include "Core/Support/Identity/RequestIdentity.h"
#include "Core/Support/Identity/UserProfileNotification.h"
#include "Platform/Containers/Navigation/UINavigationController.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Scrolling/UIScrollView.h"
#include "Platform/Storage/FileWriting.h"
#include "Platform/URLLoading/URLError.h"
#include "Platform/Views/Arrangement.h"
#include "Platform/Views/Gestures/HastyTaps.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Navigation/Router.h"
#include "UI/Navigation/Routes/AccountRoutes.h"
#include "UI/Payment/Controls/CreditCardLogoAndNumberCellControl.h"
#include "UI/Presentation/Alerts/ErrorAlerts.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"
#include "UI/Presentation/ResvanaNavigationController.h"
#include "iPhoneUI/ViewControllers/AttractionPass/AttractionPassScreen.h"
#include "iPhoneUI/ViewControllers/AttractionPass/CardScannerViewController.h"
#include "iPhoneUI/ViewControllers/AttractionPass/RZAttractionPassActivateIntroViewController.h"
#include "iPhoneUI/ViewControllers/AttractionPass/RZAttractionPassViewController.h"

static CreditCards usableCards()
{
    CreditCards cards = signedInProfile().creditCards;
    // Erases from a copy of the list, so the profile keeps its expired cards.
    std::erase_if(cards, [](const auto &card) { return !card->validateExpiryDate(); });
    return cards;
}

RZAttractionPassActivateViewController::RZAttractionPassActivateViewController(
    std::shared_ptr<RZCompletedResvana> resvana)
    : resvana_(std::move(resvana)), scroller_(std::make_shared<UIScrollView>())
{
    showTranslation(*this, "ios_attractions_pass_payment");
}

void RZAttractionPassActivateViewController::viewDidLoad()
{
    view()->setBackgroundColor(Qt::white);
    addFillingSubview(*view(), scroller_);
    showContent();
    profileChanges_ =
        NotificationCenter::observe(UserProfileChangedNotification, [this](const Notification &) { showContent(); });
}

void RZAttractionPassActivateViewController::showContent()
{
    // Takes the former column out before a new one is built, as each profile change comes through
    // here and the columns would otherwise pile up in the scroller.
    if (const auto former = std::exchange(content_, nullptr))
        former->removeFromSuperview();
    // Has to be empty before makeCardList, which numbers the new rows by the size of this list.
    rows_.clear();
    // The index refers to the old list, so the selected card's ID is read before that list is
    // replaced.
    const QString selected = userCreditCards_.empty() ? QString() : userCreditCards_[selectedCardIndex_]->storedCardId;
    userCreditCards_ = usableCards();
    const auto kept = std::ranges::find(userCreditCards_, selected, &CreditCard::storedCardId);
    // Keeps the same card selected although its position may change. With the third of three cards
    // selected, the index goes from 2 to 1 if the first card disappears, and to 0 if the selected
    // one does.
    selectedCardIndex_ = kept == userCreditCards_.end() ? 0 : size_t(kept - userCreditCards_.begin());
    const auto greeting = centeredLabel(greetingOfUser(), resvanaHeading3Light(), resvanaGrayColor01());
    const auto message = centeredLabel("ios_attractions_pass_card_question"_tag, resvanaBody(), resvanaGrayColor());

    const auto price = centeredLabel("attractions_pass_price"_tag, resvanaBody(), resvanaNavyBlueColor());

    std::vector<std::shared_ptr<UIView>> parts{greeting, price, message};
    if (!userCreditCards_.empty()) {
        parts.push_back(makeCardList());
        // Reads the index at the time of the tap, so a row selected after the page was built is
        // the one that pays.
        const auto pay = [this] { activatePassWithCreditCard(userCreditCards_[selectedCardIndex_]); };
        const auto payButton = attractionPassButton("ios_attractions_pass_account_card_cta"_tag, pay);
        ignoreHastyTaps(*payButton);
        parts.push_back(payButton);
    }
    // Without usable cards, entering one is the main action and gets the filled button; otherwise
    // it is a link below the pay button.
    const TranslationTag otherCard =
        userCreditCards_.empty() ? "use_new_credit_card"_tag : "ios_attractions_pass_alt_card_cta"_tag;
    const auto addCard = [this] { addNewCreditCard(); };
    parts.push_back(userCreditCards_.empty() ? attractionPassButton(otherCard, addCard)
                                             : attractionPassLink(otherCard, resvanaBrightBlueColor(), addCard));
    content_ = columnOf(parts, 20);
    addFillingSubview(*scroller_, content_, {45, 15, 30, 15});
    // The 30 are the left and right margins of 15 each. The fixed width makes the page scroll only
    // vertically.
    activate({content_->width() == view()->width() - 30});
}

std::shared_ptr<UIView> RZAttractionPassActivateViewController::makeCardList()
{
    const auto list = columnOf({}, 1);
    for (const auto &card : userCreditCards_) {
        const auto row = std::make_shared<CreditCardLogoAndNumberCellControl>();
        row->setCreditCard(card);
        row->setDisplayMoreInformation(true);
        row->setShowsCheckmarkWhenSelected(true);
        row->setSelectedBackgroundColor(resvanaBrightBlueColor05());
        row->setAcceptsTouches(true);
        // The index is captured before the row is appended, so the first row gets 0.
        row->onTap([this, index = rows_.size()] { selectCard(index); });
        activate({row->height() >= 64});
        rows_.push_back(row);
        list->addArrangedSubview(row);
    }
    // Marks the card that showContent has chosen, which needs all rows to be in rows_.
    selectCard(selectedCardIndex_);
    return list;
}

// Goes through all rows, so that the one selected before loses its mark.
void RZAttractionPassActivateViewController::selectCard(size_t index)
{
    selectedCardIndex_ = index;
    for (size_t row = 0; row < rows_.size(); ++row)
        rows_[row]->setSelected(row == index);
}

void RZAttractionPassActivateViewController::addNewCreditCard()
{
    // The purchase reads the stay again, which a guest can only do with one on the device.
    const bool isSignedIn = RequestIdentity::current().isSignedIn();
    if (!isSignedIn && !AggregateResvanaCloud::instance()->storedResvanaWithIdentifier(resvana_->resvana_id)) {
        open(*this, SignInRoute{});
        return;
    }
    // The form stays open above this page while its card is being charged, so that a refused card
    // can be corrected. closePurchase dismisses it in the end.
    presentScreen(*this, [this] {
        return std::make_shared<ResvanaNavigationController>(std::make_shared<CardScannerViewController>(
            guarded(this, [this](const std::shared_ptr<CreditCard> &card) { activatePassWithCreditCard(card); })));
    });
}

void RZAttractionPassActivateViewController::activatePassWithCreditCard(const std::shared_ptr<const CreditCard> &card)
{
    // The callback for the service captures only this guarded function and a copy of the
    // reservation's pointer, not the page itself, so it can still run when the page is gone.
    const auto leave = guarded(this, [this](const std::shared_ptr<UIViewController> &next) { closePurchase(next); });
    // A failure is also reported if this page has closed.
    const auto finished = [leave, resvana = resvana_](const std::shared_ptr<const RZJSONAttractionPassInfo> &pass,
                                                      const Error &error) {
        // A pass means success, whatever the error holds.
        if (pass)
            return leave(std::make_shared<RZAttractionPassViewController>(pass));
        // Looked up when the answer arrives, since the stay may have been cancelled in the
        // meantime. The purchase is then closed without a next screen, but only after the alert
        // has been answered.
        const auto stored = AggregateResvanaCloud::instance()->storedResvanaWithIdentifier(resvana->resvana_id);
        if (stored && stored->cancelled) // elsewhere
            return showMessage(translatedStringForTag("resvana_cancellation_notification", stored->hotelCity),
                               translatedStringForTag("ios_new_mn_cancelled_header"), translatedStringForTag("OK"), {},
                               [leave](int) { leave(nullptr); });
        // The system's messages are in English.
        const bool isOfSystem = error.domain() == URLError::domain() || error.domain() == fileErrorDomain;
        // These errors have no message of the service that could be shown as it is, or need the
        // handling of a refused token, so they go to showError and the profile isn't reloaded.
        if (error.message().isEmpty() || isOfSystem || isRefusedToken(error))
            return showError(error);
        showMessage(error.message(), translatedStringForTag("ios_attractions_pass_payment"));
        // The card may have been removed on another device.
        RZUserProfileService::instance().reloadUserProfile();
    };
    RZAttractionNetworkService::instance().activatePassForResvana(resvana_, card, finished);
}

// Runs in up to two rounds. If the card form is open, the first round only dismisses it and calls
// this method again afterwards; the next one finds nothing presented and changes the navigation
// stack.
void RZAttractionPassActivateViewController::closePurchase(const std::shared_ptr<UIViewController> &next)
{
    if (presentedViewController()) // the form for another card
        return dismissViewController(true, guarded(this, [this, next] { closePurchase(next); }));
    auto *navigation = navigationController(*this);
    if (!navigation)
        return;
    auto screens = navigation->viewControllers();
    // Removes this page and the intro in one step with adding the next screen. A stack of booking,
    // intro and payment becomes booking and pass, so going back from the pass doesn't lead into
    // the purchase again.
    std::erase_if(screens, [this](const std::shared_ptr<UIViewController> &screen) {
        return screen.get() == this || dynamic_cast<RZAttractionPassActivateIntroViewController *>(screen.get());
    });
    // Null after a cancelled stay, where the screen below the purchase simply comes back.
    if (next)
        screens.push_back(next);
    navigation->setViewControllers(screens, true);
}
