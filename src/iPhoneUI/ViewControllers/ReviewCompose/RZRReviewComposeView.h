#pragma once

#include "Platform/Scrolling/UIScrollView.h"
#include "iPhoneUI/ViewControllers/ReviewCompose/Details/RZRReviewComposeDetailsView.h"
#include "iPhoneUI/ViewControllers/ReviewCompose/Questions/RZRReviewComposeQuestionsView.h"
#include "iPhoneUI/ViewControllers/ReviewCompose/RZRReviewComposeFooterView.h"
#include "iPhoneUI/ViewControllers/ReviewCompose/Texts/RZRReviewComposeContentView.h"

class RZRRatingView;
class RZRReviewComposePhotosView;
class UIImageView;

// The review form: one scrolling column. The questions appear on a card above it, over a blurred picture of the form.
class RZRReviewComposeView : public UIView
{
public:
    RZRReviewComposeView(RZRReviewComposeViewType type, bool optimizedForLongText,
                         std::vector<AttributedString> questions);

    const std::shared_ptr<RZRReviewComposeContentView> &contentView() const { return contentView_; }
    const std::shared_ptr<RZRReviewComposePhotosView> &photosView() const { return photosView_; }
    const std::shared_ptr<RZRReviewComposeDetailsView> &detailsView() const { return detailsView_; }
    const std::shared_ptr<RZRReviewComposeFooterView> &footerView() const { return footerView_; }
    const std::shared_ptr<RZRReviewComposeQuestionsView> &questionsView() const { return questionsView_; }

    // The average of the answers.
    void setRating(const QString &rating);

    // Also changed by a tap on the rating. A tap beside the card closes it, unless this returns false.
    // `first` is the question to begin with.
    void setShowsQuestions(bool shows, size_t first = 0);
    std::function<bool()> shouldDismissQuestionsView;

private:
    void addConstraints(bool optimizedForLongText);
    void addToolbar();
    void toggleQuestions();
    void showBlurredForm();

    const std::shared_ptr<RZRReviewComposeContentView> contentView_;
    const std::shared_ptr<RZRReviewComposePhotosView> photosView_;
    const std::shared_ptr<RZRReviewComposeDetailsView> detailsView_;
    const std::shared_ptr<RZRReviewComposeFooterView> footerView_;
    const std::shared_ptr<RZRReviewComposeQuestionsView> questionsView_;
    const std::shared_ptr<UIScrollView> scrollView_ = std::make_shared<UIScrollView>();
    const std::shared_ptr<UIView> formView_;
    const std::shared_ptr<UIImageView> overlayView_;
    const std::shared_ptr<RZRRatingView> ratingView_;
    const Subscription keyboardInset_;
    bool showsQuestions_ = false;
};
