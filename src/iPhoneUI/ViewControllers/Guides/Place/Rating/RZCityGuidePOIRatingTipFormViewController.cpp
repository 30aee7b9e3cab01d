/*
 * Lets the user correct the chosen face, pick a name and write a tip before a rating is sent. The
 * controls hold the current state, and done() copies it into rating_ and passes that to didSubmit.
 * The prompt is ordinary text inside the text view, told apart from a real tip only by
 * showsPrompt_, so the text has to be read through tip() and the flag changed through
 * setShowsPrompt(). Leaving the screen hands the tip to didLeave, whether or not the form was
 * finished.
 */
#include "iPhoneUI/ViewControllers/Guides/Place/Rating/RZCityGuidePOIRatingTipFormViewController.h"

#include "Core/Account/SignedInProfile.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Containers/Navigation/UINavigationController.h"
#include "Platform/Containers/Navigation/UINavigationItem.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Foundation/Device.h"
#include "Platform/TextInput/UITextView.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Buttons/BarButtons.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/DesignSystem/Shapes/RZSeparatorView.h"
#include "UI/Navigation/Router.h"
#include "UI/Presentation/Forms/KeyboardResizedView.h"
#include "UI/Reviews/Cards/ReviewSpacing.h"
#include "UI/Reviews/Form/RZROptionListViewController.h"
#include "iPhoneUI/ViewControllers/Guides/Place/Rating/PlaceAnswers.h"
#include "iPhoneUI/ViewControllers/Guides/Place/Rating/TipAuthorView.h"

using Form = RZCityGuidePOIRatingTipFormViewController;

static QString displayNameOfUser()
{
    // A nickname that was left empty means that the user prefers not to give a name.
    const RZUserProfile &profile = signedInProfile();
    // isNull() rather than isEmpty() keeps the two cases apart: a null nickname gives the first
    // name, while an empty one is returned as it is and makes the author anonymous.
    return profile.nickNameForReviews.isNull() ? profile.firstName : profile.nickNameForReviews;
}

Form::RZCityGuidePOIRatingTipFormViewController(const QString &placeName, const RZPlainPOIRating &rating)
    : rating_(rating), author_(std::make_shared<TipAuthorView>(displayNameOfUser())), answerView_(makePlaceAnswers()),
      answerLabel_(styledLabel(resvanaSubtitle(), resvanaGrayColor(), 0)), userTipInput_(std::make_shared<UITextView>())
{
    setTitle(placeName);
    setActiveInputView(userTipInput_);
    navigationItem(*this).setRightBarButtonItem(doneBarButton([this] { done(); }));
    author_->chooseName = [this] { chooseName(); };
    answerView_->didSelectOption = [this](RZRReviewComposeAnswerOption option) { showAnswer(option); };
    // The rating must be one of the five faces, because showAnswer() below looks up the selected
    // option and has no entry for None.
    answerView_->setSelectedOption(RZRReviewComposeAnswerOption(rating.rating));
    answerLabel_->setTextAlignment(TextAlignment::Center);
    showAnswer(answerView_->selectedOption());
}

// View

void Form::viewDidLoad()
{
    view()->setBackgroundColor(Qt::white);
    userTipInput_->setDelegate(this);
    setAccessibilityText(*userTipInput_, "ios_ugc_poi_your_tip");
    if (Device::isTablet()) {
        userTipInput_->setFont(resvanaBody());
        userTipInput_->setTextContainerInset({8, 5, 8, 5});
        userTipInput_->layer()->setBorderWidth(0.5);
        userTipInput_->layer()->setBorderColor(resvanaGrayColor02());
        // Has to exist before makeContent(), which places it below the text on tablets.
        doneButton_ = std::make_shared<UIButton>();
        doneButton_->titleLabel()->setFont(resvanaTitle());
        showTranslation(*doneButton_, "done");
        doneButton_->setTitleColor(resvanaBrightBlueColor());
        doneButton_->setTitleColor(resvanaGrayColor(), StateDisabled);
        doneButton_->onTap([this] { done(); });
    } else {
        userTipInput_->setFont(resvanaTitleLight());
        userTipInput_->setTextContainerInset({8, 11, 8, 11});
    }
    // The prompt goes first: setShowsPrompt(false) empties the text view, so an unfinished tip can
    // only be filled in afterwards.
    setShowsPrompt(rating_.tip.isEmpty());
    if (!showsPrompt_)
        userTipInput_->setText(rating_.tip);

    const auto resized = std::make_shared<KeyboardResizedView>();
    resized->setContentView(makeContent());
    addFillingSubview(*view(), resized);
}

std::shared_ptr<UIView> Form::makeContent()
{
    using namespace ReviewSpacing;
    const bool isTablet = Device::isTablet();
    const double margin = isTablet ? medium : 0;
    const auto answers = columnOf({answerView_, answerLabel_}, small, UIStackViewAlignment::Center);
    const auto separator = std::make_shared<RZSeparatorView>();
    // Hidden on tablets, where the text view has a border, but still needed there: the text view
    // is positioned from its bottom edge.
    separator->setHidden(isTablet);

    auto content = std::make_shared<UIView>();
    addConstrainedSubviews(*content, {author_, answers, separator, userTipInput_});
    // One chain from top to bottom: author, answers, separator, text. The text view gets no height
    // of its own and takes what the others leave, once its lower end is fixed below.
    activate({
        author_->top() == content->top(),
        author_->leading() == content->leading(),
        author_->trailing() == content->trailing(),
        answers->top() == author_->bottom() + medium,
        answers->centerX() == content->centerX(),
        separator->top() == answers->bottom() + medium,
        separator->leading() == content->leading() + medium,
        separator->trailing() == content->trailing() - medium,
        userTipInput_->top() == separator->bottom() + (isTablet ? 0 : tiny),
        userTipInput_->leading() == content->leading() + margin,
        userTipInput_->trailing() == content->trailing() - margin,
    });
    // The chain is closed either by the button under the text or by the text itself. Without this
    // the height of the text view would be undetermined.
    if (isTablet) {
        addConstrainedSubviews(*content, {doneButton_});
        activate({doneButton_->top() == userTipInput_->bottom() + medium, doneButton_->centerX() == content->centerX(),
                  doneButton_->bottom() == content->bottom() - medium});
    } else {
        activate({userTipInput_->bottom() == content->bottom()});
    }
    return content;
}

void Form::viewWillDisappear(bool animated)
{
    UIViewController::viewWillDisappear(animated);
    // Ending the editing first lets textViewDidEndEditing() restore the prompt in an empty field,
    // so tip() is read from a settled state.
    view()->endEditing();
    // Text of a former user isn't handed back, as it would turn up in the next user's form.
    // Opening the list of names also makes the form disappear and therefore reports the tip too.
    if (!isOfFormerUser())
        didLeave(tip());
}

// Answers

void Form::showAnswer(RZRReviewComposeAnswerOption option)
{
    using enum RZRReviewComposeAnswerOption;
    static const std::map<RZRReviewComposeAnswerOption, std::pair<TranslationTag, QColor>> answers{
        {VeryPoor, {"ios_ugc_poi_rating_awful"_tag, resvanaRedColor02()}},
        {Poor, {"ios_ugc_poi_rating_bad"_tag, resvanaOrangeColor02()}},
        {Average, {"ios_ugc_poi_rating_ok"_tag, resvanaYellowColor02()}},
        {Good, {"ios_ugc_poi_rating_good"_tag, resvanaBrightBlueColor02()}},
        {Great, {"ios_ugc_poi_rating_incredible"_tag, resvanaGreenColor02()}},
    };
    // at() throws for an option that isn't in the map, such as None.
    const auto &[text, color] = answers.at(option);
    answerLabel_->setText(translatedStringForTag(text));
    answerLabel_->setTextColor(color);
}

void Form::chooseName()
{
    view()->endEditing();
    pushScreen(*this, [this] {
        // The list marks the current choice, so the state is read when the list is made.
        const bool isAnonymous = author_->isAnonymous();
        auto list = std::make_shared<RZROptionListViewController>(
            translatedStringForTag("ios_pb_rc_reviewer_name_header"),
            std::vector<RZROptionListItem>{{displayNameOfUser(), !isAnonymous}, {anonymousTipAuthor(), isAnonymous}});
        // The index follows the order of the two items above: 0 is the display name, 1 is
        // anonymous. Changing that order means changing this comparison.
        list->didSelectItem = [this](size_t index) {
            author_->setAnonymous(index == 1);
            navigationController(*this)->popViewController(true);
        };
        return list;
    });
}

// Tip

void Form::setShowsPrompt(bool shows)
{
    showsPrompt_ = shows;
    // Replaces the text in both cases; calling it with false discards whatever the field contains.
    userTipInput_->setText(shows ? translatedStringForTag("ios_ugc_poi_your_tip") : QString());
    userTipInput_->setTextColor(shows ? resvanaGrayColor02() : resvanaGrayColor01());
}

QString Form::tip() const
{
    // Without the check the translated prompt would be sent as the user's tip.
    return showsPrompt_ ? QString() : userTipInput_->text();
}

void Form::textViewDidBeginEditing(UITextView &)
{
    // Only the prompt is cleared; a tip that is continued stays in place.
    if (showsPrompt_)
        setShowsPrompt(false);
}

void Form::textViewDidChange(UITextView &)
{
    // There is no such button on phones. On tablets, deleting all the text disables it until the
    // editing ends.
    if (doneButton_)
        doneButton_->setEnabled(userTipInput_->hasText());
}

void Form::textViewDidEndEditing(UITextView &)
{
    if (userTipInput_->hasText())
        return;
    // An empty field shows the prompt again, and tip() goes on returning an empty string.
    setShowsPrompt(true);
    if (doneButton_)
        doneButton_->setEnabled(true); // a rating needs no tip
}

void Form::done()
{
    // Only these three fields are overwritten; place, user and reservation stay as they were
    // passed in. With the fourth face and the prompt still showing, the result is rating 4 with an
    // empty tip.
    rating_.rating = int(answerView_->selectedOption());
    rating_.tip = tip();
    rating_.isAnonymous = author_->isAnonymous();
    dismissViewController(true);
    didSubmit(rating_);
}
