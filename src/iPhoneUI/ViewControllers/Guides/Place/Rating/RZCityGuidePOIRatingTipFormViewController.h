#pragma once

#include "Core/Guides/Ratings/RZPOIRating.h"
#include "Core/Support/Identity/UnsentTextOwner.h"
#include "Platform/TextInput/UITextViewDelegate.h"
#include "Platform/Views/UIViewController.h"
#include "UI/Presentation/Popups/RZPopupContent.h"
#include "UI/Reviews/Form/RZRReviewComposeAnswerView.h"

class TipAuthorView;
class UIButton;
class UILabel;
class UITextView;

// Completes the rating of a place with a tip for other travellers. It stores nothing itself.
class RZCityGuidePOIRatingTipFormViewController : public UIViewController,
                                                  public UITextViewDelegate,
                                                  public RZPopupContent,
                                                  public UnsentTextOwner
{
public:
    RZCityGuidePOIRatingTipFormViewController(const QString &placeName, const RZPlainPOIRating &rating);

    // Called when the user finishes the form, which closes itself.
    std::function<void(const RZPlainPOIRating &rating)> didSubmit;
    // Called with the tip whenever the form disappears, so that the same user can continue an unfinished one.
    std::function<void(const QString &tip)> didLeave = [](const QString &) {};

    void viewDidLoad() override;
    void viewWillDisappear(bool animated) override;
    unsigned supportedInterfaceOrientations() const override { return portraitOnPhones(); }

private:
    std::shared_ptr<UIView> makeContent();
    void showAnswer(RZRReviewComposeAnswerOption option);
    void chooseName();
    void setShowsPrompt(bool shows);
    QString tip() const;
    void done();

    void textViewDidBeginEditing(UITextView &) override;
    void textViewDidChange(UITextView &) override;
    void textViewDidEndEditing(UITextView &) override;

    RZPlainPOIRating rating_;
    const std::shared_ptr<TipAuthorView> author_;
    const std::shared_ptr<RZRReviewComposeAnswerView> answerView_;
    const std::shared_ptr<UILabel> answerLabel_;
    const std::shared_ptr<UITextView> userTipInput_;
    std::shared_ptr<UIButton> doneButton_; // on tablets, where the form has no navigation bar
    bool showsPrompt_ = false;
};
