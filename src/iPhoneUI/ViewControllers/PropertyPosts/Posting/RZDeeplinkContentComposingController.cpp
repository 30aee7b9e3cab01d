/*
 * Leads the user from the choice of a post to its result, showing one screen after another over
 * the page. A photo goes from the picker, through a confirmation if it came from the library, to
 * sign-in and upload. A text goes from its composer to sign-in, sending and either thanks or the
 * composer again. The open text post lives in draft_, while its words are also kept in
 * unsentPosts(), so that a new composer can start with them. A screen has to be dismissed before
 * the next step presents another one on the page, which is why steps are passed on as functions.
 */
#include "iPhoneUI/ViewControllers/PropertyPosts/Posting/RZDeeplinkContentComposingController.h"

#include "Core/Account/RZUserProfileService.h"
#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Networking/ReviewCalls/HotelPosts.h"
#include "Core/PhotoReviews/PropertyPhotos/RZDeeplinkPhotoUploadHandler.h"
#include "Core/Support/ApplicationServices.h"
#include "Core/Support/Errors/ResvanaError.h"
#include "Core/Support/Identity/UnsentTexts.h"
#include "Platform/Foundation/Device.h"
#include "Platform/Foundation/SharedPointerTo.h"
#include "Platform/Foundation/Singletons.h"
#include "Platform/Views/Arrangement.h"
#include "UI/Navigation/Routes/AccountRoutes.h"
#include "UI/Photos/RUIImagePickerController.h"
#include "UI/Presentation/Alerts/ActionSheetButtons.h"
#include "UI/Presentation/Alerts/ErrorAlerts.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"
#include "UI/Presentation/ResvanaNavigationController.h"
#include "iPhoneUI/ViewControllers/PropertyPosts/HotelReviewComposerViewController.h"
#include "iPhoneUI/ViewControllers/PropertyPosts/Posting/HotelInfoOverlayView.h"
#include "iPhoneUI/ViewControllers/PropertyPosts/Posting/PhotoLibraryReviewViewController.h"

using Source = UIImagePickerControllerSourceType;

namespace {

// The kind is part of the key, so a review and a check-in for the same property don't overwrite
// each other.
struct PostKey
{
    qint64 hotelID;
    ThanksForSubmittingKind kind;

    auto operator<=>(const PostKey &) const = default;
};

// A check-in fills in the text alone and leaves the rating unset.
struct PostContent
{
    QString text;
    std::optional<int> rating; // from 0 to 4
};

} // namespace

static UnsentTexts<PostKey, PostContent> &unsentPosts()
{
    return singleton<UnsentTexts<PostKey, PostContent>>();
}

// Photos

void RZDeeplinkContentComposingController::postPicture()
{
    // Without a camera there is nothing to choose, so the library opens without a sheet.
    if (!UIImagePickerController::isSourceTypeAvailable(Source::Camera))
        return takePhoto(Source::PhotoLibrary);
    const auto take = [this](Source source) { return guarded(this, [this, source] { takePhoto(source); }); };
    const auto sheet = std::make_shared<UIActionSheet>();
    addButtons(*sheet,
               {{translatedStringForTag("ios_hp_take_photo"), take(Source::Camera)},
                {translatedStringForTag("ios_hp_pick_from_library"), take(Source::PhotoLibrary)},
                {translatedStringForTag("cancel"), {}, ActionSheetButtonKind::Cancel}},
               true);
    sheet->showInView(*page_.view());
}

// The result comes back through imagePickerControllerDidFinishPicking(), because this object is
// the picker's delegate. The property's details are pinned to the top and the sides of the overlay
// and take their height from their content.
void RZDeeplinkContentComposingController::takePhoto(Source source)
{
    const auto picker = std::make_shared<RUIImagePickerController>(source);
    const auto overlay = std::make_shared<UIView>();
    const auto info = std::make_shared<HotelInfoOverlayView>(*hotel_, Device::isTablet());
    addConstrainedSubviews(*overlay, {info});
    activate({
        info->top() == overlay->top(),
        info->leading() == overlay->leading(),
        info->trailing() == overlay->trailing(),
    });
    picker->setCameraOverlayView(overlay);
    picker->setImagePickerDelegate(this);
    page_.presentViewController(picker, true);
}

void RZDeeplinkContentComposingController::imagePickerControllerDidFinishPicking(UIImagePickerController &picker,
                                                                                 const PickedImage &image)
{
    // This runs after the picker has closed, when the image reference may be gone, so the bitmap
    // is captured by value. The picker is held by a shared pointer because confirmPhoto() may
    // present the same one again.
    const auto next = [this, photo = image.originalImage.bitmap(), picker = sharedPointerTo(picker)] {
        if (picker->sourceType() == Source::PhotoLibrary)
            return confirmPhoto(photo, picker);
        // A photo from the camera skips the confirmation. If the user cancels the sign-in, the
        // photo is dropped and the camera opens again.
        loginIfNeeded([this, photo] { uploadPhoto(photo); }, [this] { takePhoto(Source::Camera); });
    };
    picker.dismissViewController(true, guarded(this, next));
}

void RZDeeplinkContentComposingController::confirmPhoto(const QImage &photo,
                                                        const std::shared_ptr<UIImagePickerController> &picker)
{
    const auto confirmation = std::make_shared<PhotoLibraryReviewViewController>(hotel_, photo);
    // The screen is captured by reference because its own callback holds this function. A shared
    // pointer here would make the screen keep itself alive.
    const auto close = [this, &screen = *confirmation](Step next) { dismissViewController(screen, std::move(next)); };
    confirmation->callback = guarded(this, [=, this](bool isChosen) {
        if (!isChosen)
            return close([=, this] { page_.presentViewController(picker, true); });
        // The confirmation stays open beneath the sign-in and closes once the user is signed in.
        // The empty second step means that cancelling the sign-in just returns to the photo.
        loginIfNeeded([=, this] { close([=, this] { uploadPhoto(photo); }); }, {});
    });
    presentViewController(confirmation);
}

// A set error means failure and is shown. Unlike a text, the photo isn't offered again from here.
void RZDeeplinkContentComposingController::uploadPhoto(const QImage &photo)
{
    RZDeeplinkPhotoUploadHandler::instance()->uploadPhoto(
        photo, hotel_->hotel_id, guarded(this, [this](const Error &error) {
            if (error)
                showError(error);
            else
                presentThanksForSubmitting(ThanksForSubmittingKind::Photo);
        }));
}

// Texts

void RZDeeplinkContentComposingController::writeReview()
{
    const auto composer = std::make_shared<HotelReviewComposerViewController>(hotel_);
    const PostKey key{hotel_->hotel_id, ThanksForSubmittingKind::Review};
    // The rating is restored here because compose() puts back the text alone.
    composer->setRating(unsentPosts()[key].rating);
    // Saves the words whenever the composer goes away, even if another screen replaces it. The
    // composer owns this function, so it is captured as a raw pointer to avoid a cycle.
    composer->willDisappear = [key, composer = composer.get()] {
        unsentPosts()[key] = {composer->text(), composer->rating()};
    };
    // The shared pointer keeps the composer alive after its screen has closed. Text and rating are
    // read at the moment of sending, so changes made after a failed attempt are included.
    const auto send = [composer, id = hotel_->hotel_id](Completion completion) {
        return postHotelReview(id, composer->text(), composer->rating(), std::move(completion));
    };
    compose(composer, {.kind = ThanksForSubmittingKind::Review, .send = send});
}

void RZDeeplinkContentComposingController::checkIn()
{
    const auto composer = std::make_shared<HotelCheckinComposerViewController>(hotel_);
    const PostKey key{hotel_->hotel_id, ThanksForSubmittingKind::CheckIn};
    // Changes the text alone, since a check-in has no rating.
    composer->willDisappear = [key, composer = composer.get()] { unsentPosts()[key].text = composer->text(); };
    const auto send = [composer, id = hotel_->hotel_id](Completion completion) {
        return postHotelCheckIn(id, composer->text(), std::move(completion));
    };
    compose(composer, {.kind = ThanksForSubmittingKind::CheckIn, .send = send});
}

void RZDeeplinkContentComposingController::compose(const std::shared_ptr<HotelCheckinComposerViewController> &composer,
                                                   Draft draft)
{
    // The key is built from the draft's kind and must equal the one that the caller's
    // willDisappear writes to, or the saved text wouldn't be found.
    composer->setText(unsentPosts()[{hotel_->hotel_id, draft.kind}].text);
    composer->callback = guarded(
        this, [this, composer = composer.get()](bool isSubmitted) { composerFinished(*composer, isSubmitted); });
    draft.screen = std::make_shared<ResvanaNavigationController>(composer);
    // Has to be set before the screen is shown, because composerFinished() and the steps after it
    // use draft_ without checking it.
    draft_ = std::move(draft);
    presentViewController(draft_->screen);
}

void RZDeeplinkContentComposingController::composerFinished(const HotelCheckinComposerViewController &composer,
                                                            bool isSubmitted)
{
    // Another user may sign in, who mustn't send it.
    const auto send = [this, &composer] { composer.isOfFormerUser() ? discardDraft() : sendDraft(); };
    // Closing comes first because it makes the composer save its text. Discarding earlier would
    // let that save bring the text back. If the user submits but cancels the sign-in, the same
    // composer returns with its content.
    dismissViewController(*draft_->screen, [=, this] {
        if (isSubmitted)
            loginIfNeeded(send, [this] { presentViewController(draft_->screen); });
        else
            discardDraft();
    });
}

void RZDeeplinkContentComposingController::discardDraft()
{
    // The key needs the draft's kind, so the saved text is removed before the draft is reset.
    unsentPosts().remove({hotel_->hotel_id, draft_->kind});
    draft_.reset();
}

void RZDeeplinkContentComposingController::sendDraft()
{
    loading_ = ApplicationServices::shared().showLoadingWithoutCancel(translatedStringForTag("please_wait"));
    request_ = draft_->send([this](const Error &error) { draftWasSent(error); });
}

void RZDeeplinkContentComposingController::draftWasSent(const Error &error)
{
    loading_.hide();
    // A review that the server already has counts as finished, because sending it again can't
    // succeed. For a check-in the same code is an ordinary error.
    const bool wasSentEarlier = draft_->kind == ThanksForSubmittingKind::Review
        && error.is(RPCErrorDomain, RPCErrorCodeContentAlreadySubmitted);
    // The draft and the saved text are both kept here, so the user finds the composer as it was
    // and can submit again.
    if (error && !wasSentEarlier) {
        showError(error);
        return presentViewController(draft_->screen);
    }
    // Copied because discardDraft() destroys the draft that holds it.
    const ThanksForSubmittingKind kind = draft_->kind;
    discardDraft();
    if (wasSentEarlier)
        showMessage(translatedStringForTag("ios_hp_review_for_hotel_already_submitted_error", hotel_->localizedName()));
    else
        presentThanksForSubmitting(kind);
}

// Common steps

void RZDeeplinkContentComposingController::loginIfNeeded(Step signedIn, Step cancelled)
{
    // A signed-in user goes on at once, within this call, and no screen is opened.
    if (RZUserProfileService::instance().isAuthenticated())
        return signedIn();
    // Sign-in opens on top of the screen that the page is showing, such as the photo confirmation,
    // or else on the page itself. That lets the lower screen survive a cancelled sign-in.
    const auto presented = page_.presentedViewController();
    UIViewController &from = presented ? *presented : page_;
    // Another user's sign-in closes a photo that isn't theirs.
    const auto finished = [=, this, from = Weak<UIViewController>(&from)](bool isSignedIn) {
        // If the screen beneath has gone in the meantime, neither step runs.
        if (!from)
            return;
        from->dismissViewController(true, guarded(this, [=] {
                                        // Runs after the sign-in has closed, so the step can
                                        // present a screen of its own. An empty step is allowed
                                        // for cancelling and does nothing.
                                        if (const Step &next = isSignedIn ? signedIn : cancelled)
                                            next();
                                    }));
    };
    open(from, SignInRoute{.finished = guarded(this, finished)});
}

void RZDeeplinkContentComposingController::presentThanksForSubmitting(ThanksForSubmittingKind kind)
{
    const auto thanks = std::make_shared<ThanksForSubmittingViewController>(kind);
    const auto navigation = std::make_shared<ResvanaNavigationController>(thanks);
    // The navigation controller holds the thanks screen, which holds this callback, so a shared
    // pointer to the former would form a cycle.
    thanks->callback = [&screen = *navigation] { screen.dismissViewController(true); };
    presentViewController(navigation);
}

void RZDeeplinkContentComposingController::presentViewController(const std::shared_ptr<UIViewController> &screen)
{
    screen->setModalPresentationStyle(Device::isTablet() ? UIModalPresentationStyle::FormSheet
                                                         : UIModalPresentationStyle::FullScreen);
    page_.presentViewController(screen, true);
}

// Ignores a second tap on the button that closes the screen.
void RZDeeplinkContentComposingController::dismissViewController(UIViewController &screen, Step next)
{
    // When the screen is already closing, the next step is dropped as well. A double tap therefore
    // can't send a post twice.
    if (!screen.isBeingDismissed())
        screen.dismissViewController(true, guarded(this, std::move(next)));
}
