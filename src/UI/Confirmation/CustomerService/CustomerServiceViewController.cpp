/*
 * Builds the customer service part of the confirmation as a single column and replaces that column
 * whenever its inputs change. Constructing the controller makes no views: the first view() creates
 * an empty container and reload() fills it, so setters called earlier only store their value.
 * Later calls swap content_ inside the same view_, so a view the owner has already placed stays
 * valid. The row builders are called only from reload(), and each tap leads to an action of this
 * controller or, for rating, of the shared AppRating.
 */
#include "UI/Confirmation/CustomerService/CustomerServiceViewController.h"

#include "Core/Confirmation/Contact/ManageEligibility.h"
#include "Core/Confirmation/Contact/SupportNumbers.h"
#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/Localization/RightToLeftText.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Managing/MessagingEntryPoints.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Views/Arrangement.h"
#include "UI/Confirmation/CustomerService/ConfirmationLabels.h"
#include "UI/Confirmation/CustomerService/ContactRow.h"
#include "UI/Confirmation/CustomerService/RZReviewPrimerView.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/DesignSystem/Shapes/RZSeparatorView.h"
#include "UI/Loyalty/RZDotLumaroIcon.h"
#include "UI/Navigation/AppRating.h"

namespace {

UIImage serviceRowIcon(const QString &glyph)
{
    return iconImage(glyph, 24, resvanaBrightBlueColor());
}

// A number with isLumaro set gets the blue phone glyph passed through RZDotLumaroIcon, others the
// bare glyph.
UIImage supportPhoneIcon(const SupportNumber &number)
{
    const UIImage phone = serviceRowIcon("ricon-phone");
    return number.isLumaro ? RZDotLumaroIcon(25).userProfileIconForAvatar(phone) : phone;
}

std::shared_ptr<UILabel> serviceLink(const QString &text, const UIFont &font = resvanaSystemFourteen())
{
    return confirmationLabel(text, font, resvanaBrightBlueColor());
}

std::shared_ptr<UILabel> serviceCaption(const QString &text)
{
    return confirmationLabel(text, resvanaSystemFourteen());
}

// Mutes the rating before the action runs. The order matters for the rating row, whose action
// calls forceRating(): muting has to come first, not after it.
std::shared_ptr<UIView> serviceRow(const UIImage &icon, std::vector<std::shared_ptr<UILabel>> labels,
                                   std::function<void()> action)
{
    const auto row = std::make_shared<ContactRow>(icon, std::move(labels), ContactRow::Accessory::Disclosure);
    row->onTap([action = std::move(action)] {
        AppRating::shared().muteRating();
        action();
    });
    return row;
}

std::shared_ptr<UIView> serviceGroup(const std::vector<std::shared_ptr<UIView>> &rows)
{
    return columnOf({std::make_shared<RZSeparatorView>(), separatedColumn(rows), std::make_shared<RZSeparatorView>()});
}

std::shared_ptr<UILabel> serviceTitle(TranslationTag tag)
{
    auto title = centeredConfirmationLabel(translatedStringForTag(tag), resvanaHeading1Bold());
    // Lets a screen reader announce the label as a heading and jump to it.
    title->setAccessibilityTraits(TraitHeader);
    return title;
}

std::shared_ptr<UIView> serviceHeader(const QString &number, const QString &pin)
{
    const TextAttributes bold{.font = resvanaBoldSystemFourteen()};
    // With number 1234567 and PIN 4567, a search from the start would hit the number's fourth
    // digit. The search from the end finds the PIN itself if the translation puts it after the
    // number. A PIN that the text lacks gives -1, and an empty one would match at the end of the
    // text, so both are left out.
    AttributedString text =
        emphasizingPart(translatedStringForTag("customer_service_header_subtitle", number, pin), number, bold);
    // From the end, because the PIN's digits may also occur in the number.
    if (const qsizetype start = text.string().lastIndexOf(pin); start >= 0 && !pin.isEmpty())
        text.addAttributes(start, pin.size(), bold);
    return columnOf(
        {serviceTitle("customer_service_header_title"_tag), centeredConfirmationLabel(text, resvanaSystemFourteen())},
        2);
}

} // namespace

// The experiment is read once and kept, so that later rebuilds can't switch between primer and
// placeholder because of it. Only variant 1 turns the primer on.
CustomerServiceViewController::CustomerServiceViewController(std::shared_ptr<RZCompletedResvana> resvana,
                                                             Weak<UIViewController> owningViewController,
                                                             bool presentedFromPushNotification)
    : resvana_(std::move(resvana)), owningViewController_(std::move(owningViewController)),
      presentedFromPushNotification_(presentedFromPushNotification),
      reviewPrimerExperimentEnabled_(trackVariant("ugc_review_primer_on_resvana_confirmation_iphone") == 1)
{
}

const std::shared_ptr<UIView> &CustomerServiceViewController::view()
{
    if (!view_) {
        // Must be set before reload(), which returns at once while there is no view.
        view_ = std::make_shared<UIView>();
        reload();
    }
    return view_;
}

void CustomerServiceViewController::setResvana(std::shared_ptr<RZCompletedResvana> resvana)
{
    // Must not be null once the view exists, as the rebuild reads the header and the rows from it.
    resvana_ = std::move(resvana);
    reload();
}

void CustomerServiceViewController::setHidesPin(bool hides)
{
    // The PIN is written into the header's text when that is built, so the flag shows only after a
    // rebuild.
    hidesPin_ = hides;
    reload();
}

QRectF CustomerServiceViewController::rectForReviewPrimerViewInView(const UIView &other)
{
    // Calling view() also builds the content if needed, so reviewPrimerView_ is set below. The
    // layout must run before the conversion, because after a rebuild the new views don't have
    // their final frames yet.
    view()->layoutIfNeeded();
    return reviewPrimerView_->convertRectTo(reviewPrimerView_->bounds(), &other);
}

void CustomerServiceViewController::reload()
{
    if (!view_)
        return;
    // Without this the old column would stay under the new one, as both fill view_. On the first
    // build there is none.
    if (content_)
        content_->removeFromSuperview();

    constexpr UIEdgeInsets margins{10, 10, 10, 10};
    // The mask is four dots whatever the PIN's length, so it doesn't give the length away. The
    // header looks for the text it is given, so the dots become bold like a real PIN.
    const QString pin = hidesPin_ ? QStringLiteral("••••") : resvana_->resvana_pincode;
    const auto charges = centeredConfirmationLabel(translatedStringForTag("customer_service_charges_explanation"),
                                                   resvanaBodySmallerLight());
    // Both conditions are needed: variant 1 with a reservation that can't be managed still gets
    // the placeholder.
    const bool announcesReview = reviewPrimerExperimentEnabled_ && canManageResvana(*resvana_);
    // A plain view takes the primer's place, so that rectForReviewPrimerViewInView() has something
    // to measure. It has no content to give it a height, hence the fixed 20 points.
    reviewPrimerView_ = announcesReview ? std::make_shared<RZReviewPrimerView>() : std::make_shared<UIView>();
    if (!announcesReview)
        activate({reviewPrimerView_->height() == 20});

    content_ = columnOf({
        withMargins(serviceHeader(resvana_->resvana_id, pin), margins),
        makeContactRows(),
        withMargins(charges, margins),
        withMargins(serviceTitle("what_next"_tag), margins),
        makeApplicationRows(),
        reviewPrimerView_,
    });
    addFillingSubview(*view_, content_);
}

// Gives the same title and detail in two forms: a blue row that opens the tool, or a gray one
// without a tap action.
std::shared_ptr<UIView> CustomerServiceViewController::makeManageRow()
{
    const QString title = translatedStringForTag("my_resvana_online_tool");
    const QString detail = translatedStringForTag(
        shouldShowMessagingEntryPoint(*resvana_) ? "ios_p2g_entrypoint_account"_tag : "change_or_cancel_short"_tag);
    if (canManageResvana(*resvana_)) {
        return serviceRow(serviceRowIcon("ricon-suitcase"),
                          {serviceLink(title, resvanaBoldSystemFourteen()), confirmationLabel(detail, resvanaBody())},
                          guarded(this, [this] { launchManageResvana(); }));
    }

    // Built without serviceRow(), so this row has no disclosure arrow and never mutes the rating.
    const QColor gray = resvanaGrayColor();
    const auto row =
        std::make_shared<ContactRow>(iconImage("ricon-avatar", 24, gray),
                                     std::vector{confirmationLabel(title, resvanaBoldSystemFourteen(), gray),
                                                 confirmationLabel(detail, resvanaBody(), gray)},
                                     ContactRow::Accessory::None);
    row->setEnabled(false);
    return row;
}

std::shared_ptr<UIView> CustomerServiceViewController::makeContactRows()
{
    // The tap comes after makeContactRows() has returned, so the action holds its own copy of the
    // number. `isLocal` makes the number bold and is also passed on with the call.
    const auto phoneRow = [this](const QString &title, const SupportNumber &number, bool isLocal) {
        const UIFont font = isLocal ? resvanaBoldSystemFourteen() : resvanaSystemFourteen();
        return serviceRow(supportPhoneIcon(number),
                          {serviceCaption(title), serviceLink(keptLeftToRight(number.phoneNumber), font)},
                          guarded(this, [this, number, isLocal] { callSupportNumber(number.phoneNumber, isLocal); }));
    };
    std::vector rows = {
        makeManageRow(),
        serviceRow(serviceRowIcon("ricon-email"),
                   {serviceCaption(translatedStringForTag("e-mail")),
                    serviceLink(translatedStringForTag("customer_service_mail"))},
                   guarded(this, [this] { mailToCustomerService(); })),
        phoneRow(translatedStringForTag("customer_service_international_number_label"), internationalSupportNumber(),
                 false),
    };
    // Only a guest country with its own support number adds this row, which then comes last, below
    // the international one.
    if (const auto local = localSupportNumber(resvana_->guest_country))
        rows.push_back(
            phoneRow(translatedStringForTag("from_somewhere_format", resvana_->guest_country.name()), *local, true));
    return serviceGroup(rows);
}

std::shared_ptr<UIView> CustomerServiceViewController::makeApplicationRows()
{
    // Captures nothing, so unlike the other actions it needs no guard for this controller.
    const auto rate = [] {
        GoogleAnalyticsHelper::trackEvent("Rate the app", "Resvana confirmation");
        AppRating::shared().forceRating();
    };
    std::vector rows = {
        serviceRow(serviceRowIcon("ricon-share"), {serviceLink(translatedStringForTag("share_app"))},
                   guarded(this, [this] { shareApp(); })),
        serviceRow(serviceRowIcon("ricon-email"), {serviceLink(translatedStringForTag("email_feedback"))},
                   guarded(this, [this] { emailAppFeedback(); })),
    };
    // Rating goes to the front: the order is rate, share, feedback, or just share and feedback
    // when rating isn't available.
    if (AppRating::shared().isAvailable()) {
        rows.insert(rows.begin(),
                    serviceRow(serviceRowIcon("ricon-star"), {serviceLink(translatedStringForTag("rate_app"))}, rate));
    }
    return serviceGroup(rows);
}
