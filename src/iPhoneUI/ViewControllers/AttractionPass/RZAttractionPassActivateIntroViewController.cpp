/*
 * Builds a page with a title naming the reservation's city, a picture, and buttons that lead to
 * the instructions and to the payment. The title is filled in by languageDidChange, which runs on
 * loading and again whenever the reservation store reports an update. The layout and the close
 * button come from showContent of the base class.
 */
#include "iPhoneUI/ViewControllers/AttractionPass/RZAttractionPassActivateIntroViewController.h"

#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Stores/Reservations/AggregateResvanaCloud.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Controls/UIImageView.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Navigation/Router.h"
#include "iPhoneUI/ViewControllers/AttractionPass/RZAttractionPassActivateViewController.h"
#include "iPhoneUI/ViewControllers/AttractionPass/RZAttractionPassInstructionViewController.h"

RZAttractionPassActivateIntroViewController::RZAttractionPassActivateIntroViewController(
    std::shared_ptr<RZCompletedResvana> resvana)
    : resvana_(std::move(resvana))
{
}

void RZAttractionPassActivateIntroViewController::viewDidLoad()
{
    // Starts empty, because languageDidChange below sets the text. The label has to exist before
    // that call.
    title_ = centeredLabel(QString(), resvanaTitle(), resvanaGrayColor01());
    title_->setAccessibilityTraits(TraitHeader);
    languageDidChange();
    // The store loads the city's name in the new language later.
    storeUpdates_ = NotificationCenter::observe(ResvanaCloudResvanasUpdatedNotification,
                                                [this](const Notification &) { languageDidChange(); });
    const auto picture = std::make_shared<UIImageView>(UIImage::named("attractions_phone"));
    picture->setContentMode(UIViewContentMode::Center);

    const auto howItWorks =
        attractionPassLink("ios_attractions_pass_how_it_works"_tag, resvanaBrightBlueColor(),
                           [this] { pushScreen(*this, std::make_shared<RZAttractionPassInstructionViewController>); });
    const auto pay = attractionPassButton("ios_attractions_pass_payment"_tag, [this] {
        pushScreen(*this, [&] { return std::make_shared<RZAttractionPassActivateViewController>(resvana_); });
    });
    // The margin of 80 at the top keeps the title clear of the close button, which showContent
    // places from 20 to 64 points below the view's top.
    showContent(withMargins(columnOf({title_, picture, howItWorks, pay}, 20), {80, 30, 35, 30}), Qt::white,
                resvanaBrightBlueColor());
}

void RZAttractionPassActivateIntroViewController::languageDidChange()
{
    // Looked up again on each call, so that the title follows the store. If the store doesn't have
    // the reservation, the city comes from the one the screen was opened with.
    const auto stored = AggregateResvanaCloud::instance()->storedResvanaWithIdentifier(resvana_->resvana_id);
    const QString city = stored ? stored->hotelCity : resvana_->hotelCity;
    title_->setText(translatedStringForTag("ios_atractions_pass_description", city));
}
