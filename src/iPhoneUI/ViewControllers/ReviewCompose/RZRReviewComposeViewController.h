#pragma once

#include "Core/DataModel/Reviews/RZRUserReviewDraft.h"
#include "Core/Reviews/UserReviews/RZRUserReviewManager.h"
#include "Platform/Foundation/Subscriptions.h"
#include "Platform/Views/UIViewController.h"
#include "iPhoneUI/ViewControllers/ReviewCompose/RZRReviewComposeView.h"

class RZLoadingSheet;
class RZRPhotoThumbnailController;

// Writes and submits the review of a past stay. The photos are kept with the reservation. Everything else is kept until
// the user submits or discards it, also when a link or a long break closes the screen.
class RZRReviewComposeViewController : public UIViewController
{
public:
    RZRReviewComposeViewController(const QString &resvanaID, const QString &reviewInvitationID);
    ~RZRReviewComposeViewController() override;

    // False after the cancel button. The screen doesn't close itself.
    std::function<void(bool isSubmitted)> didComplete;

    void viewDidLoad() override;
    void viewWillAppear(bool animated) override;
    void viewDidAppear(bool animated) override;
    void languageDidChange() override;
    unsigned supportedInterfaceOrientations() const override { return UIInterfaceOrientationMaskPortrait; }
    bool accessibilityPerformEscape() override;

private:
    using Row = RZRReviewComposeDetailsCellView;

    bool choosesName() const { return !displayName_.isEmpty(); }
    void cancel();
    void complete(bool isSubmitted);
    void keepDraft();
    void showForm();
    void showDraft();
    void showChoices();

    void connectQuestions();
    void didSelectOption(size_t question, RZRReviewComposeAnswerOption option);
    void didFinishSelectionAnimation(size_t question);

    void connectDetails();
    // Opens a list for one field of the draft.
    template <class Value, class List>
    void choose(Value RZRUserReviewDraft::*field, const List &options, const QString &title);

    void textDidChange();
    void updateAvatar();
    // As a sentence; empty if nothing is missing.
    QString missingAnswers() const;
    void updateSubmitButton(bool animated);
    void readTexts();
    void submit();
    void sendReview();
    void didSubmit(const Error &error);
    void finishSubmission(const Error &error);

    RZRUserReviewDraft draft_;
    const QString displayName_, realName_;
    RZRUserReviewManager userReviewManager_;
    UIImage avatarImage_;
    std::shared_ptr<RZRReviewComposeView> reviewComposeView_;
    std::shared_ptr<RZRPhotoThumbnailController> photoThumbnailController_;
    Subscriptions textChanges_;
    std::unique_ptr<RZLoadingSheet> loadingSheet_;
    RequestHandle submission_;
    bool hasSeenQuestions_ = false;
};
