/*
 * Takes a review from a draft to its submission. The state lives in draft_: taps and typing change
 * it, keepDraft copies it to a store shared by the app, and the show and update methods bring the
 * views in line with it. Typed texts are the exception, as they live in the form until readTexts
 * fetches them, which must happen before the draft is judged, sent or shown in a new form.
 * Submission first waits for the photos, then sends the review, and after an error asks the server
 * what it holds. complete ends the screen and forgets the stored draft.
 */
#include "iPhoneUI/ViewControllers/ReviewCompose/RZRReviewComposeViewController.h"

#include "Core/Account/SignedInProfile.h"
#include "Core/DataModel/Reviews/HotelReviewTexts.h"
#include "Core/Localization/RightToLeftText.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Localization/UnitText.h"
#include "Core/PhotoReviews/Store/RZRCoreDataController.h"
#include "Core/PhotoReviews/Uploads/RZRPhotoUploadManager.h"
#include "Core/Reviews/UserReviews/ReviewDraftTracking.h"
#include "Core/Stores/Reservations/AggregateResvanaCloud.h"
#include "Core/Support/Identity/UnsentTexts.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "FoundationExtensions/Sequences.h"
#include "Platform/Containers/Navigation/UINavigationController.h"
#include "Platform/Foundation/Singletons.h"
#include "Platform/TextInput/UITextField.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Buttons/BarButtons.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/DesignSystem/Text/TagStyles.h"
#include "UI/Navigation/Router.h"
#include "UI/PhotoReviews/Thumbnails/RZRPhotoThumbnailController.h"
#include "UI/PhotoReviews/Thumbnails/RZRReviewComposePhotosView.h"
#include "UI/Presentation/Alerts/ErrorAlerts.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"
#include "UI/Presentation/Loading/RZLoadingSheet.h"
#include "UI/Presentation/Web/WebViewController.h"
#include "UI/Reviews/Form/RZROptionListViewController.h"
#include "UI/ViewUtilities/ViewTree.h"

static AttributedString questionAbout(const RZRReviewScoreComponent &component)
{
    return attributedStringWithString(component.title(),
                                      {{"", {.font = resvanaHeading1(), .color = resvanaGrayColor()}},
                                       {"b", {.font = resvanaHeading1Bold(), .color = resvanaNavyBlueColor()}}});
}

// By reservation.
static UnsentTexts<QString, std::optional<RZRUserReviewDraft>> &unsentReviews()
{
    // One store for the whole app, so a draft outlives its screen and is found when the same
    // reservation is opened again.
    return singleton<UnsentTexts<QString, std::optional<RZRUserReviewDraft>>>();
}

// The order is that of the list on screen, and choose turns a tapped index back into a value
// through it. The lists are built anew at each use, so their titles follow a change of language.
template <class Value>
using Options = std::vector<std::pair<Value, QString>>;

static Options<RZRUserReviewNameType> namesToChoose(const QString &displayName)
{
    using enum RZRUserReviewNameType;
    return {{DisplayName, displayName},
            {Anonymous, translatedStringForTag("ios_pb_rc_anonymous_reviewer_name_placeholder")}};
}

static Options<RZRUserReviewTripPurpose> tripPurposes()
{
    using enum RZRUserReviewTripPurpose;
    return {{Leisure, translatedStringForTag("ios_pb_rc_travel_purpose_leisure")},
            {Business, translatedStringForTag("ios_pb_rc_travel_purpose_business")},
            {Other, translatedStringForTag("ios_pb_rc_travel_purpose_other")}};
}

static Options<RZRUserReviewTravellerType> travellerTypes()
{
    using enum RZRUserReviewTravellerType;
    return {{SoloTraveller, translatedStringForTag("ios_pb_rc_travel_group_solo")},
            {YoungCouple, translatedStringForTag("ios_pb_rc_travel_group_young")},
            {MatureCouple, translatedStringForTag("ios_pb_rc_travel_group_mature")},
            {FamilyWithYoungChildren, translatedStringForTag("ios_pb_rc_travel_group_family_younger_children")},
            {FamilyWithOlderChildren, translatedStringForTag("ios_pb_rc_travel_group_family_old_children")},
            {WithFriends, translatedStringForTag("ios_pb_rc_travel_group_with_friends")},
            {Group, translatedStringForTag("ios_pb_rc_travel_group_group")}};
}

// A value that isn't among the options, such as NotChosen, leaves the row as it is, with its
// placeholder and a possible alert icon. A value that is found also clears the icon, so choosing
// an answer removes the warning set by submit.
template <class Value>
static void showChoice(RZRReviewComposeDetailsCellView &row, const Options<Value> &options, Value chosen)
{
    const auto option = std::ranges::find(options, chosen, &std::pair<Value, QString>::first);
    if (option == options.end())
        return;
    row.setValue(option->second);
    row.setShowsAlertIcon(false);
}

RZRReviewComposeViewController::RZRReviewComposeViewController(const QString &resvanaID,
                                                               const QString &reviewInvitationID)
    : draft_{.resvanaID = resvanaID, .reviewInvitationID = reviewInvitationID},
      displayName_(signedInProfile().nickNameForReviews), realName_(signedInProfile().firstName)
{
    // A stored draft replaces the new one as a whole, including its invitation ID.
    if (const auto &unsent = unsentReviews()[resvanaID])
        draft_ = *unsent;
    if (choosesName()) {
        // The draft can have a name that was typed before the user signed in. It would replace the chosen one.
        draft_.customName.reset();
        // The name isn't among the answers that missingAnswers asks for, so it gets a default
        // here. A stored choice of Anonymous is kept.
        if (draft_.nameType == RZRUserReviewNameType::NotChosen)
            draft_.nameType = RZRUserReviewNameType::DisplayName;
    }
    showTranslation(*this, "ios_pb_rc_write_review_nav_bar");
    navigationItem(*this).setLeftBarButtonItem(cancelBarButton([this] { cancel(); }));
}

RZRReviewComposeViewController::~RZRReviewComposeViewController() = default;

void RZRReviewComposeViewController::cancel()
{
    // The texts are read first so that the check sees what is in the form now. Ratings, choices
    // and a typed name don't count: a draft with nothing else is dropped without a question.
    readTexts();
    if (draft_.title.isEmpty() && draft_.positiveComment.isEmpty() && draft_.negativeComment.isEmpty())
        return complete(false);
    reviewComposeView_->endEditing();
    showConfirmation(translatedStringForTag("ios_pb_rc_discard_review_message"), {},
                     guarded(this, [this] { complete(false); }));
}

bool RZRReviewComposeViewController::accessibilityPerformEscape()
{
    cancel();
    return true;
}

void RZRReviewComposeViewController::complete(bool isSubmitted)
{
    // didComplete may release the last outside reference to this controller. This one keeps it
    // alive until the method returns.
    const auto keptAlive = shared_from_this();
    // Must come before the removal. A text change that arrives later, for example while the screen
    // closes, would otherwise call keepDraft and put the draft back.
    textChanges_.clear();
    unsentReviews().remove(draft_.resvanaID);
    didComplete(isSubmitted);
}

void RZRReviewComposeViewController::keepDraft()
{
    unsentReviews()[draft_.resvanaID] = draft_;
}

void RZRReviewComposeViewController::showDraft()
{
    reviewComposeView_->contentView()->setTexts(draft_.title, draft_.positiveComment, draft_.negativeComment);
    // Without a rating there is nothing to average, and the placeholder of the form stays.
    if (draft_.numberOfRatedScoreComponents() > 0)
        reviewComposeView_->setRating(withOneDecimal(draft_.averageScore()));

    // An unset customName falls back to displayName_, or to realName_ if that is null. One that is
    // set but empty counts as an answer and is shown empty.
    if (!choosesName()) // a nickname that was left empty means that the user prefers not to give a name
        reviewComposeView_->detailsView()->nameRow()->setValue(
            draft_.customName.value_or(displayName_.isNull() ? realName_ : displayName_));
    showChoices();
}

void RZRReviewComposeViewController::showChoices()
{
    const RZRReviewComposeDetailsView &details = *reviewComposeView_->detailsView();
    if (choosesName())
        showChoice(*details.nameRow(), namesToChoose(displayName_), draft_.nameType);
    showChoice(*details.purposeRow(), tripPurposes(), draft_.tripPurpose);
    showChoice(*details.travellerTypeRow(), travellerTypes(), draft_.travellerType);
}

// View

void RZRReviewComposeViewController::viewDidLoad()
{
    // The form must exist before the avatar arrives, because updateAvatar reaches into it. The
    // image is kept in avatarImage_, so a form that is built later shows it without another fetch.
    showForm();
    userReviewManager_.fetchAvatarWithURL(signedInProfile().avatarImageUrl,
                                          guarded(this, [this](const UIImage &image, const Error &) {
                                              avatarImage_ = image;
                                              updateAvatar();
                                          }));
}

void RZRReviewComposeViewController::languageDidChange()
{
    // The old form holds the typed texts and is about to be thrown away. They go into the draft
    // here, and showDraft puts them into the new form.
    readTexts();
    showForm();
}

void RZRReviewComposeViewController::showForm()
{
    const std::vector<RZRReviewScoreComponent> aspects(draft_.scoreComponents.begin(), draft_.scoreComponents.end());
    // Runs again after a change of language, with new views each time. The callbacks and the
    // thumbnail controller belong to the views of one form, so they are all set up again below.
    reviewComposeView_ = std::make_shared<RZRReviewComposeView>(
        choosesName() ? RZRReviewComposeViewType::NameIsChosen : RZRReviewComposeViewType::NameIsTyped,
        trackVariant("ugc_native_review_form_long_text_iphone") == 1, mapped(aspects, questionAbout));
    removeAllSubviews(*view());
    addFillingSubview(*view(), reviewComposeView_);
    connectQuestions();
    connectDetails();
    photoThumbnailController_ = std::make_shared<RZRPhotoThumbnailController>(
        *this, RZRCoreDataController::sharedController().photoReviewWithResvanaID(draft_.resvanaID, true),
        reviewComposeView_->photosView()->thumbnailViews());
    reviewComposeView_->footerView()->submitButtonView()->onTap([this] { submit(); });
    reviewComposeView_->footerView()->didTapLink = [this](const QUrl &page) {
        pushScreen(*this, [&] { return std::make_shared<WebViewController>(page); });
    };
    showDraft();
    updateSubmitButton(false);
    // Drops the subscription of an earlier form. Without this, a single key press would run
    // textDidChange twice after one change of language.
    textChanges_.clear();
    textChanges_.on({UITextViewTextDidChangeNotification, UITextFieldTextDidChangeNotification},
                    [this] { textDidChange(); });
    updateAvatar();
}

void RZRReviewComposeViewController::viewWillAppear(bool animated)
{
    UIViewController::viewWillAppear(animated);
    GoogleAnalyticsHelper::trackScreen("User Review Compose");
    trackPredefinedGoal("revc_post_stay_review_opened");
}

void RZRReviewComposeViewController::viewDidAppear(bool animated)
{
    UIViewController::viewDidAppear(animated);
    // Relies on the search continuing from the start once it passes the end. With six components
    // it begins after index 5, so index 0 is the first to be looked at.
    const auto next = draft_.indexOfFirstUnratedScoreComponentAfterIndex(draft_.scoreComponents.size() - 1);
    // The exchange stands first so that it runs even when there is nothing left to rate. The card
    // opens by itself on the first appearance, and not when the user comes back from a list of
    // options or a web page.
    if (std::exchange(hasSeenQuestions_, true) || !next)
        return;
    reviewComposeView_->setShowsQuestions(true, *next);
}

// Questions

void RZRReviewComposeViewController::connectQuestions()
{
    using Option = RZRReviewComposeAnswerOption;
    RZRReviewComposeQuestionsView &questions = *reviewComposeView_->questionsView();
    questions.optionForQuestion = [this](size_t question) {
        const int rating = draft_.scoreComponents[question].rating;
        // Options are numbered one higher than ratings, and didSelectOption takes the one off
        // again: a rating of 3 is shown as option 4, which is stored as 3. A rating of 0 or less
        // means that there is no answer yet.
        return rating > 0 ? Option(rating + 1) : Option::None; // the worst option isn't offered here
    };
    questions.didSelectOption = [this](size_t question, Option option) { didSelectOption(question, option); };
    questions.didFinishSelectionAnimation = [this](size_t question) { didFinishSelectionAnimation(question); };
    reviewComposeView_->shouldDismissQuestionsView = [this] {
        // One answer is enough to close the card. Without any, the card stays open and shows its
        // error, which the next answer clears.
        const bool hasAnswer = draft_.numberOfRatedScoreComponents() > 0;
        reviewComposeView_->questionsView()->setShowsError(!hasAnswer);
        return hasAnswer;
    };
}

void RZRReviewComposeViewController::didSelectOption(size_t question, RZRReviewComposeAnswerOption option)
{
    draft_.scoreComponents[question].rating = int(option) - 1;
    reviewComposeView_->questionsView()->setShowsError(false);
    reviewComposeView_->setRating(withOneDecimal(draft_.averageScore()));
    updateSubmitButton(true);
    keepDraft();
}

void RZRReviewComposeViewController::didFinishSelectionAnimation(size_t question)
{
    // Waits for the animation so that the user sees the chosen answer before the card moves on.
    // Questions with a rating are skipped, and when none is left the card closes, so changing one
    // answer of a complete set closes it at once.
    if (const auto next = draft_.indexOfFirstUnratedScoreComponentAfterIndex(question))
        reviewComposeView_->questionsView()->scrollToQuestion(*next, true);
    else
        reviewComposeView_->setShowsQuestions(false);
}

// Details

void RZRReviewComposeViewController::connectDetails()
{
    const RZRReviewComposeDetailsView &details = *reviewComposeView_->detailsView();
    // A name that is typed has a text field in its row, so a tap must not open a list there.
    if (choosesName())
        details.nameRow()->onTap([this] {
            choose(&RZRUserReviewDraft::nameType, namesToChoose(displayName_),
                   translatedStringForTag("ios_pb_rc_reviewer_name_placeholder"));
        });
    details.purposeRow()->onTap([this] {
        choose(&RZRUserReviewDraft::tripPurpose, tripPurposes(),
               translatedStringForTag("ios_pb_rc_travel_purpose_header"));
    });
    details.travellerTypeRow()->onTap([this] {
        choose(&RZRUserReviewDraft::travellerType, travellerTypes(),
               translatedStringForTag("ios_pb_rc_travel_group_who"));
    });
}

// The pointer to a member lets one method serve the name, the purpose and the traveller type: it
// marks the current value in the list and writes the tapped one back to the same field.
template <class Value, class List>
void RZRReviewComposeViewController::choose(Value RZRUserReviewDraft::*field, const List &options, const QString &title)
{
    reviewComposeView_->endEditing();
    // Borrows the arguments by reference, so pushScreen has to call it before choose returns.
    const auto makeList = [&] {
        auto list = std::make_shared<RZROptionListViewController>(title, mapped(options, [&](const auto &option) {
                                                                      return RZROptionListItem{
                                                                          option.second, option.first == draft_.*field};
                                                                  }));
        // Runs long after choose has returned, so it captures its own copies of the options and
        // the field pointer.
        list->didSelectItem = [=, this](size_t index) {
            // The draft changes first because the calls below read it. The avatar is among them
            // since the choice may be to stay anonymous.
            draft_.*field = options[index].first;
            keepDraft();
            showChoices();
            updateAvatar();
            updateSubmitButton(false);
            navigationController(*this)->popViewController(true);
        };
        return list;
    };
    pushScreen(*this, makeList);
}

// Also called for the texts of other screens, which is harmless.
void RZRReviewComposeViewController::textDidChange()
{
    // Reads the fields of this form and not the sender of the notification, so typing on another
    // screen leaves the draft unchanged.
    readTexts();
    keepDraft();
    reviewComposeView_->contentView()->updateEncouragement();
    updateAvatar();
}

void RZRReviewComposeViewController::updateAvatar()
{
    Row &row = *reviewComposeView_->detailsView()->nameRow();
    // A chosen name is judged by the draft, a typed one by the text field itself, where empty
    // means anonymous. The avatar is hidden in both cases.
    const bool isAnonymous = choosesName() ? draft_.isAnonymous() : !row.textField()->hasText();
    row.setImage(isAnonymous ? UIImage() : avatarImage_);
}

// Submission

QString RZRReviewComposeViewController::missingAnswers() const
{
    // The order here is the order in the message, and one rated component is enough for the first
    // entry. With a rating but neither purpose nor traveller type, the message names those two,
    // joined by the separator. When nothing is missing the result is a null string, which submit
    // takes as permission to go on.
    const std::pair<bool, TranslationTag> answers[] = {
        {draft_.numberOfRatedScoreComponents() > 0, "ios_rate_your_stay"_tag},
        {draft_.tripPurpose != RZRUserReviewTripPurpose::NotChosen, "ios_pb_rc_travel_purpose_header"_tag},
        {draft_.travellerType != RZRUserReviewTravellerType::NotChosen, "ios_pb_rc_travel_group_who"_tag},
    };
    QStringList missing;
    for (const auto &[isGiven, title] : answers) {
        if (!isGiven)
            missing << translatedStringForTag(title);
    }
    return missing.isEmpty() ? QString()
                             : translatedStringForTag("form_incomplete_message", missing.join(listSeparator()));
}

void RZRReviewComposeViewController::updateSubmitButton(bool animated)
{
    reviewComposeView_->footerView()->submitButtonView()->setMissing(missingAnswers(), animated);
}

void RZRReviewComposeViewController::readTexts()
{
    const RZRReviewComposeContentView &content = *reviewComposeView_->contentView();
    draft_.title = content.titleTextView()->text();
    draft_.positiveComment = content.positiveCommentTextView()->text();
    draft_.negativeComment = content.negativeCommentTextView()->text();
    // Just the typed variant has a text field to read. With a chosen name the draft already holds
    // the choice.
    if (!choosesName())
        draft_.setTypedName(reviewComposeView_->detailsView()->nameRow()->textField()->text(), realName_);
}

void RZRReviewComposeViewController::submit()
{
    reviewComposeView_->endEditing();
    const RZRReviewComposeDetailsView &details = *reviewComposeView_->detailsView();
    // Both icons are set on each attempt, so a warning from an earlier one goes away once its row
    // has a value.
    details.purposeRow()->setShowsAlertIcon(draft_.tripPurpose == RZRUserReviewTripPurpose::NotChosen);
    details.travellerTypeRow()->setShowsAlertIcon(draft_.travellerType == RZRUserReviewTravellerType::NotChosen);
    if (const QString missing = missingAnswers(); !missing.isEmpty()) {
        Row &first = *(draft_.tripPurpose == RZRUserReviewTripPurpose::NotChosen ? details.purposeRow()
                                                                                 : details.travellerTypeRow());
        first.scrollIntoView(first.bounds());
        showMessage(missing, translatedStringForTag("form_incomplete_title"));
    } else if (!submission_) {
        // sendReview hands over the photo review, so it has to wait until the photos are saved.
        photoThumbnailController_->whenSaved([this] { sendReview(); });
    }
}

void RZRReviewComposeViewController::sendReview()
{
    // The user may have typed more while the photos were being saved.
    readTexts();
    RZRPhotoReview &photoReview = *photoThumbnailController_->photoReview();
    trackSubmissionOfDraft(draft_, !photoReview.photos().empty());
    // Photos go first. If they can't be handed over, the review isn't sent and the form stays open
    // for another try.
    if (const Error error = RZRPhotoUploadManager::instance()->submitPhotoReview(photoReview))
        return showError(error);
    // The sheet goes up before the request starts, because the handler of the response takes it
    // down.
    loadingSheet_ = std::make_unique<RZLoadingSheet>();
    loadingSheet_->show();
    submission_ = RZRUserReviewManager::submitReviewDraft(draft_, [this](const Error &error) { didSubmit(error); });
}

// The server may change white space.
static bool hasTextsOf(const RZRUserReview &review, const RZRUserReviewDraft &draft)
{
    // simplified trims the ends and turns each run of white space into one space, so a title with
    // two spaces or a final line break still matches. Ratings and choices aren't compared: equal
    // texts are enough to recognise the review.
    return review.title.simplified() == draft.title.simplified()
        && review.positiveBody.simplified() == draft.positiveComment.simplified()
        && review.negativeBody.simplified() == draft.negativeComment.simplified();
}

void RZRReviewComposeViewController::didSubmit(const Error &error)
{
    if (!error)
        return finishSubmission({});
    // The server may have accepted the review although its response was lost, and would refuse it the next time. It
    // also refuses a second review of a stay.
    submission_ = RZRUserReviewManager::fetchReviewWithInvitationID(
        draft_.reviewInvitationID, draft_.resvanaID,
        [this, error](const std::optional<RZRUserReview> &review, const Error &) {
            // Covers a failed fetch, no review, and a stay that still has just its invitation. The
            // user gets the error of the submission, as that of the fetch is ignored.
            if (!review || review->status == RZRUserReviewStatus::Invitation)
                return finishSubmission(error);
            // The server already has this review, so the lost response is treated as a success.
            if (hasTextsOf(*review, draft_))
                return finishSubmission({});
            // A different review exists for the stay. The form stays open with its draft, because
            // complete isn't called on this path.
            loadingSheet_.reset();
            // The stay still offers to write one.
            AggregateResvanaCloud::instance()->refreshResvanaWithIdentifier(draft_.resvanaID);
            showMessage(translatedStringForTag("ios_hp_review_for_hotel_already_submitted_error", review->hotelName));
        });
}

void RZRReviewComposeViewController::finishSubmission(const Error &error)
{
    // The sheet goes first on both paths, so it doesn't cover the error. After an error the stored
    // draft remains and the user can submit again.
    loadingSheet_.reset();
    if (error)
        return showError(error);
    AggregateResvanaCloud::instance()->refreshResvanaWithIdentifier(draft_.resvanaID);
    // Comes last, since the controller may be released when complete returns.
    complete(true);
}
