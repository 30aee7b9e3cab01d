/*
 * Builds the closing rows of a place's details and sends the user's rating. load() shows the
 * question at once through askUser(), then requests the tips; an earlier rating or displayable
 * tips that arrive later make showRows() build the whole row list again. A chosen face goes
 * through didChoose() either directly to submit() or first to the tip form, which ends in the same
 * submit(). rowsDidChange has to be set before load(), and didSubmit before the user can rate,
 * because both are called without a check.
 */
#include "iPhoneUI/ViewControllers/Guides/Place/Rating/PlaceReviewSection.h"

#include "Core/Account/RZUserProfileService.h"
#include "Core/Guides/Ratings/RZRRatePOIService.h"
#include "Core/Localization/Strings/GuideStrings.h"
#include "Core/Support/Identity/AccountSession.h"
#include "Core/Support/Identity/RequestIdentity.h"
#include "Core/Support/Identity/UserProfileNotification.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Foundation/Device.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "UI/Navigation/Router.h"
#include "UI/Presentation/NavigationSteps.h"
#include "UI/Presentation/Panels/RZCardContainerNavigationViewController.h"
#include "UI/Presentation/Panels/RZCardContainerViewController.h"
#include "UI/Presentation/ResvanaNavigationController.h"
#include "iPhoneUI/ViewControllers/Guides/Place/Rating/RZCityGuidePOIRatingTipFormViewController.h"
#include "iPhoneUI/ViewControllers/Guides/Place/Rating/RZGuideLocationAlreadyRatedTableViewCell.h"
#include "iPhoneUI/ViewControllers/Guides/Place/Rating/RZGuideLocationRatingTableViewCell.h"
#include "iPhoneUI/ViewControllers/Guides/Place/Tips/RZCityGuideTipsListViewController.h"
#include "iPhoneUI/ViewControllers/Guides/Place/Tips/RZGuideLocationMoreTipsTableViewCell.h"
#include "iPhoneUI/ViewControllers/Guides/Place/Tips/RZGuideLocationTipTableViewCell.h"

static constexpr auto ratingsExperiment = "ugc_poi_ratings_collect",
                      tipsExperiment = "ugc_poi_tips_collect_and_display";

static constexpr int mostTipsShown = 3;

// The order of the members matters: tipsVariant_ reads displayingPOIRating_, and tipsManager_
// reads location_, since the parameter has been moved from by then. The tips experiment is
// consulted only if the ratings one gives a nonzero variant; otherwise tipsVariant_ is 0.
PlaceReviewSection::PlaceReviewSection(UIViewController &screen, const CityGuide &guide,
                                       std::shared_ptr<const RZGuideLocation> location)
    : screen_(screen), cityGuide_(guide), location_(std::move(location)),
      displayingPOIRating_(trackVariant(ratingsExperiment) != 0),
      tipsVariant_(displayingPOIRating_ ? trackVariant(tipsExperiment) : 0),
      tipsManager_(guide.city.cityUFI, location_->locationRecord)
{
}

void PlaceReviewSection::load()
{
    // Both stages are tracked before the early return, so that variant 0 is counted too.
    trackStage(1, ratingsExperiment);
    trackStage(1, tipsExperiment);
    if (!displayingPOIRating_)
        return;
    askUser();
    // A profile can change without a change of user, so the question starts again only if the ID
    // differs from the one that askUser() stored.
    profileChanges_ = NotificationCenter::observe(UserProfileChangedNotification, [this](const auto &) {
        if (RequestIdentity::current().userID != userID_)
            askUser();
    });
    // The next user must not find the previous user's text in the form.
    userChange_ = AccountSession::onUserChange([this] { unfinishedTip_.clear(); });
    // Variant 1 requests the tips but doesn't show them, because displayingTips() needs at least
    // 2.
    if (tipsVariant_ > 0)
        loadTips();
}

void PlaceReviewSection::askUser()
{
    // Stored before the request, which captures it to recognize an answer that comes too late.
    userID_ = RequestIdentity::current().userID;
    isRated_ = false;
    // Must precede showRows(), which puts ratingCell_ into the rows.
    makeRatingCell();
    showRows(UITableViewRowAnimation::None);
    // If user 7 asks and user 8 has taken over when the answer arrives, the answer is dropped. A
    // negative answer changes nothing either, so it can't undo a rating that was submitted in the
    // meantime.
    RZRRatePOIService::service()->checkPOIRated(poiRating(), guarded(this, [this, user = userID_](bool isRated) {
                                                    if (!isRated || user != userID_)
                                                        return;
                                                    isRated_ = true;
                                                    showRows(UITableViewRowAnimation::Fade);
                                                }));
}

void PlaceReviewSection::showRows(UITableViewRowAnimation animation)
{
    // The list is built from nothing each time, so the state in tips_ and isRated_ alone decides
    // what it contains.
    rows_.clear();
    if (displayingTips()) {
        for (const RZPOITip &tip : tips_ | std::views::take(mostTipsShown)) {
            const auto cell = std::make_shared<RZGuideLocationTipTableViewCell>();
            // rows_ is empty only before the first tip, which therefore gets the header for all of
            // them.
            cell->reviewCellContentView().setShowsHeader(rows_.empty());
            cell->reviewCellContentView().setTip(tip);
            rows_.push_back({cell});
        }
        // loadTips() requests one tip more than is shown: with 4 tips there are 3 rows and the
        // link to the rest, with 3 there is no link.
        if (tips_.size() > mostTipsShown)
            rows_.push_back(moreTipsRow());
    }
    // A rating is sent with the invitation to review a stay.
    if (cityGuide_.resvana) {
        if (isRated_)
            rows_.push_back({std::make_shared<RZGuideLocationAlreadyRatedTableViewCell>()});
        else
            rows_.push_back({ratingCell_});
    }
    rowsDidChange(animation);
}

void PlaceReviewSection::trackDisplay()
{
    // exchange() sets the flag and returns its old value, so only the first call is tracked,
    // however often the rows appear.
    if (!std::exchange(displayingTipsTracked_, true))
        trackStage(2, tipsExperiment);
}

// Tips

void PlaceReviewSection::loadTips()
{
    tipsManager_.loadTips(0, mostTipsShown + 1,
                          [this](const std::vector<RZPOITip> &tips, const Error &error) { tipsDidLoad(tips, error); });
}

void PlaceReviewSection::tipsDidLoad(const std::vector<RZPOITip> &tips, const Error &error)
{
    // After an error tips_ stays as it was and the rows aren't rebuilt; the question remains
    // usable.
    if (error)
        return EventLog::skrell("guide_poi_tips_loading_error",
                                {{"message", error.message()},
                                 {"code", error.code()},
                                 {"location_id", location_->locationId},
                                 {"location_type", guidePlaceKindName(location_->locationRecord.type)},
                                 {"ufi", cityGuide_.city.cityUFI}});
    tips_ = tips;
    if (displayingTips())
        showRows(UITableViewRowAnimation::None);
}

PlaceRow PlaceReviewSection::moreTipsRow() const
{
    // The list receives all loaded tips, including the fourth one that has no row here, and
    // continues after them.
    return {std::make_shared<RZGuideLocationMoreTipsTableViewCell>(), [this] {
                pushScreen(screen_, [this] {
                    return std::make_shared<RZCityGuideTipsListViewController>(cityGuide_.city.cityUFI,
                                                                               location_->locationRecord, tips_);
                });
            }};
}

// Rating

void PlaceReviewSection::makeRatingCell()
{
    // The first name of the profile comes first, then the guest name of the reservation. A user
    // who isn't authenticated gets an empty name even if the reservation has one, and the cell
    // then leaves out the greeting.
    const RZUserProfileService &account = RZUserProfileService::instance();
    QString userName = orEmpty(account.userProfile()).firstName;
    if (userName.isEmpty() && cityGuide_.resvana)
        userName = cityGuide_.resvana->guestName;
    ratingCell_ = std::make_shared<RZGuideLocationRatingTableViewCell>(
        localizedIosUgcPoiHowWouldYouRate(location_->locationName), account.isAuthenticated() ? userName : QString());
    ratingCell_->didRate = [this](int rating) { didChoose(rating); };
}

RZPlainPOIRating PlaceReviewSection::poiRating(int rating) const
{
    // Also used with rating 0, to ask about an earlier rating. The tip can be nonempty only after
    // the form has been open, since nothing else fills unfinishedTip_.
    return {.place = location_->locationRecord,
            .userId = RequestIdentity::current().userID,
            .resvanaId = cityGuide_.resvana ? cityGuide_.resvana->resvanaID : QString(),
            .rating = rating,
            .tip = unfinishedTip_};
}

void PlaceReviewSection::didChoose(int rating)
{
    if (displayingTips())
        openTipForm(poiRating(rating));
    else
        submit(poiRating(rating));
    // Takes the choice back, so that a form closed without submitting leaves an unanswered
    // question. ratingCell_ keeps the cell alive even if submit() has just removed its row.
    ratingCell_->reset();
}

void PlaceReviewSection::openTipForm(const RZPlainPOIRating &rating)
{
    presentScreen(screen_, [&]() -> std::shared_ptr<UIViewController> {
        const auto form = std::make_shared<RZCityGuidePOIRatingTipFormViewController>(location_->locationName, rating);
        // Runs at every disappearance of the form; the next poiRating() then carries the text back
        // into a new form.
        form->didLeave = guarded(this, [this](const QString &tip) { unfinishedTip_ = tip; });
        form->didSubmit = guarded(this, [this](const RZPlainPOIRating &written) { submit(written); });
        // On a tablet the card brings its own close button; on a phone the form needs a dismiss
        // button and a navigation bar.
        if (Device::isTablet()) {
            const RZCardContainerOptions options{.cardHeight = UILayoutFittingExpandedSize.height(),
                                                 .cardEdgeInsets = {150, 100, 150, 100},
                                                 .showCloseButton = true};
            return std::make_shared<RZCardContainerViewController>(
                std::make_shared<RZCardContainerNavigationViewController>(form), options);
        }
        addDismissButton(*form);
        return std::make_shared<ResvanaNavigationController>(form);
    });
}

void PlaceReviewSection::submit(const RZPlainPOIRating &rating)
{
    // A check-in today counts as arrived and gives goal 2; a check-in tomorrow, or no reservation,
    // gives goal 3.
    const bool hasArrived = cityGuide_.resvana && cityGuide_.resvana->checkIn <= Calendar::today();
    trackCustomGoal(1, ratingsExperiment);
    trackCustomGoal(hasArrived ? 2 : 3, ratingsExperiment);
    RZRRatePOIService::service()->ratePOI(rating);
    // Set without waiting for a result of ratePOI(), so the thanks replace the question
    // immediately.
    isRated_ = true;
    showRows(UITableViewRowAnimation::Fade);
    // Comes after showRows(), because the listener expects the thanks to be the last row already.
    didSubmit();
}
