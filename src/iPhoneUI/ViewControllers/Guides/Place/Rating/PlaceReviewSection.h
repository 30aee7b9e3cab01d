#pragma once

#include "Core/Guides/Content/CityGuide.h"
#include "Core/Guides/Ratings/RZPOIRating.h"
#include "Core/Guides/Ratings/RZRGuideTipsManager.h"
#include "Platform/Scrolling/Tables/TableTransition.h"
#include "iPhoneUI/ViewControllers/Guides/Place/PlaceRow.h"

class RZGuideLocationRatingTableViewCell;
class UIViewController;

// The end of a place's details: tips of other travellers, and the question how the user likes the place.
class PlaceReviewSection : public Object
{
public:
    // The screen owns the section.
    PlaceReviewSection(UIViewController &screen, const CityGuide &guide,
                       std::shared_ptr<const RZGuideLocation> location);

    const std::vector<PlaceRow> &rows() const { return rows_; }
    std::function<void(UITableViewRowAnimation animation)> rowsDidChange;
    // Called when the last row thanks the user for a rating.
    std::function<void()> didSubmit;

    // Requests the tips, and looks for an earlier rating by the user.
    void load();
    // Call it when one of the rows is shown.
    void trackDisplay();

private:
    bool displayingTips() const { return tipsVariant_ > 1; }
    // Again for the next user.
    void askUser();
    void showRows(UITableViewRowAnimation animation);
    PlaceRow moreTipsRow() const;
    void makeRatingCell();
    void loadTips();
    void tipsDidLoad(const std::vector<RZPOITip> &tips, const Error &error);
    RZPlainPOIRating poiRating(int rating = 0) const;
    void didChoose(int rating);
    void openTipForm(const RZPlainPOIRating &rating);
    void submit(const RZPlainPOIRating &rating);

    UIViewController &screen_;
    const CityGuide cityGuide_;
    const std::shared_ptr<const RZGuideLocation> location_;
    const bool displayingPOIRating_;
    const int tipsVariant_;
    RZRGuideTipsManager tipsManager_;
    std::vector<RZPOITip> tips_;
    std::shared_ptr<RZGuideLocationRatingTableViewCell> ratingCell_;
    std::vector<PlaceRow> rows_;
    qint64 userID_ = 0;
    QString unfinishedTip_;
    bool isRated_ = false;
    bool displayingTipsTracked_ = false;
    Subscription profileChanges_, userChange_;
};
