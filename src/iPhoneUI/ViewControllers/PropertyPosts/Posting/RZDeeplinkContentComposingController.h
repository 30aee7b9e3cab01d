/*
 * Declares the controller behind the three ways to post from a property's page. Photos pass
 * through the picker's delegate call, while reviews and check-ins share one path built around a
 * Draft. Both use the same helpers for sign-in, presenting and closing.
 */
#pragma once

#include "Core/Support/LoadingToken.h"
#include "Platform/Foundation/RequestHandle.h"
#include "Platform/Pictures/UIImagePickerController.h"
#include "iPhoneUI/ViewControllers/PropertyPosts/ThanksForSubmittingViewController.h"

#include <optional>

class Error;
class Hotel;
class HotelCheckinComposerViewController;

// Posts a photo, a short review or a check-in from a property's page. The user signs in first, if needed. A text that
// can't be sent comes back in its composer.
class RZDeeplinkContentComposingController : public Object, public UIImagePickerControllerDelegate
{
public:
    // The page owns the controller.
    RZDeeplinkContentComposingController(UIViewController &page, std::shared_ptr<const Hotel> hotel)
        : page_(page), hotel_(std::move(hotel))
    {
    }

    void postPicture();
    void writeReview();
    void checkIn();

private:
    using Step = std::function<void()>;
    using Completion = std::function<void(const Error &)>;
    // A text post from the opening of its composer until it is sent or given up. The two kinds
    // differ in the send function, so the common steps needn't know which composer is used.
    struct Draft
    {
        // The navigation controller around the composer, kept so that the same one can be shown
        // again.
        std::shared_ptr<UIViewController> screen;
        ThanksForSubmittingKind kind;
        std::function<RequestHandle(Completion)> send;
    };

    void takePhoto(UIImagePickerControllerSourceType source);
    void imagePickerControllerDidFinishPicking(UIImagePickerController &picker, const PickedImage &image) override;
    void confirmPhoto(const QImage &photo, const std::shared_ptr<UIImagePickerController> &picker);
    void uploadPhoto(const QImage &photo);

    void compose(const std::shared_ptr<HotelCheckinComposerViewController> &composer, Draft draft);
    void composerFinished(const HotelCheckinComposerViewController &composer, bool isSubmitted);
    void sendDraft();
    void draftWasSent(const Error &error);
    void discardDraft();

    // The first step must be callable, while the second may be empty.
    void loginIfNeeded(Step signedIn, Step cancelled);
    void presentThanksForSubmitting(ThanksForSubmittingKind kind);
    void presentViewController(const std::shared_ptr<UIViewController> &screen);
    void dismissViewController(UIViewController &screen, Step next);

    // A plain reference, because a shared pointer to the owner would keep both objects alive.
    UIViewController &page_;
    const std::shared_ptr<const Hotel> hotel_;
    // Set by compose() and cleared by discardDraft(). The steps in between rely on it being set.
    std::optional<Draft> draft_;
    RequestHandle request_;
    LoadingToken loading_;
};
