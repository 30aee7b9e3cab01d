#pragma once

#include "Platform/Scrolling/Tables/UITableViewController.h"
#include "iPhoneUI/ViewControllers/FeedbackPoll/RZUnifiedFeedback.h"

class RZUnifiedFeedbackCommentTVC;

// A poll about the application: a rating, what the feedback is about, and a comment.
class RZUnifiedFeedbackTVC : public UITableViewController
{
public:
    RZUnifiedFeedbackTVC();

    void viewDidLoad() override;

private:
    int numberOfSectionsInTableView(UITableView &) override;
    int tableViewNumberOfRowsInSection(UITableView &, int section) override;
    std::shared_ptr<UITableViewCell> tableViewCellForRowAtIndexPath(UITableView &, const IndexPath &path) override;
    void tableViewDidSelectRowAtIndexPath(UITableView &table, const IndexPath &path) override;

    void setRating(const RZUnifiedFeedbackRating *rating);
    void showTypes();
    void submit();
    void hideKeyboard();

    RZUnifiedFeedback feedback_;
    bool isSubmitted_ = false;
    // The table's rows, of which only the first is shown before there is a rating.
    std::shared_ptr<UITableViewCell> ratingCell_, typeCell_, submitCell_;
    std::shared_ptr<RZUnifiedFeedbackCommentTVC> commentCell_;
};
