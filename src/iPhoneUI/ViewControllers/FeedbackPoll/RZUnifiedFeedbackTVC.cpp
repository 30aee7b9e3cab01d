/*
 * Runs the feedback poll as a table of four cells: faces, type, comment and button. Only the faces
 * show until a rating is chosen; setRating() then reloads the table and the rest appears. Answers
 * gather in feedback_, except for the comment, which submit() fetches from its cell just before
 * sending. The cells are made once in viewDidLoad() and handed out again on each reload, so the
 * chosen face and the typed comment survive it.
 */
#include "iPhoneUI/ViewControllers/FeedbackPoll/RZUnifiedFeedbackTVC.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Containers/Navigation/UINavigationController.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Arrangement.h"
#include "Platform/Views/Gestures/UITapGestureRecognizer.h"
#include "UI/DesignSystem/Buttons/RUIButton.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"
#include "UI/Presentation/Cells/RZTableViewCell.h"
#include "iPhoneUI/ViewControllers/FeedbackPoll/RZUnifiedFeedbackCommentTVC.h"
#include "iPhoneUI/ViewControllers/FeedbackPoll/RZUnifiedFeedbackRatingTVC.h"
#include "iPhoneUI/ViewControllers/FeedbackPoll/RZUnifiedFeedbackValuesTVC.h"
#include "iPhoneUI/ViewControllers/FeedbackPoll/RZUnififedFeedbackManager.h"

using Manager = RZUnififedFeedbackManager;

// The detail text is left out here, as it is filled in whenever the table asks for the row.
static std::shared_ptr<UITableViewCell> makeTypeCell()
{
    const auto cell = std::make_shared<RZTableViewCell>(UITableViewCellStyle::Value1);
    cell->installDisclosureIndicator();
    cell->textLabel()->setText("What is your feedback about?");
    cell->textLabel()->setFont(resvanaSubtitle());
    cell->textLabel()->setTextColor(resvanaGrayColor01());
    cell->detailTextLabel()->setFont(resvanaSubtitle());
    cell->detailTextLabel()->setTextColor(resvanaGrayColor());
    return cell;
}

static std::shared_ptr<UITableViewCell> makeSubmitCell(std::function<void()> submissionHandler)
{
    const auto cell = std::make_shared<UITableViewCell>();
    cell->setSelectionStyle(UITableViewCellSelectionStyle::None);
    cell->setIsAccessibilityElement(false);
    const auto button = std::make_shared<RUIButton>();
    button->setTitle("Submit");
    button->onTap(std::move(submissionHandler));
    activate({button->height() >= 44});
    addFillingSubview(*cell->contentView(), button, {12, 16, 12, 16});
    return cell;
}

RZUnifiedFeedbackTVC::RZUnifiedFeedbackTVC() : UITableViewController(UITableViewStyle::Grouped)
{
    setTitle(translatedStringForTag("improve_our_app"));
    // There is no rating yet, so the types are requested with null and the first becomes the
    // default. The list must not be empty.
    feedback_.type = Manager::feddbackTypes(nullptr).first();
}

void RZUnifiedFeedbackTVC::viewDidLoad()
{
    // The goals follow the steps of the poll: 1 when the menu appears, 2 when this page loads and
    // 3 when an answer is sent.
    Manager::sharedInstance().trackGoal(2);
    tableView()->setBackgroundColor(resvanaGrayColor05());
    // The cell keeps a reference to the ratings, so ratings() has to return a vector that stays in
    // memory.
    ratingCell_ = std::make_shared<RZUnifiedFeedbackRatingTVC>(
        Manager::ratings(), [this](const RZUnifiedFeedbackRating *rating) { setRating(rating); });
    typeCell_ = makeTypeCell();
    commentCell_ = std::make_shared<RZUnifiedFeedbackCommentTVC>();
    submitCell_ = makeSubmitCell([this] { submit(); });
    const auto tap = std::make_shared<UITapGestureRecognizer>([this] { hideKeyboard(); });
    // Otherwise the recognizer would take touches away from the rows and buttons; this way a tap
    // closes the keyboard and still does its work.
    tap->setCancelsTouchesInView(false);
    tableView()->addGestureRecognizer(tap);
}

void RZUnifiedFeedbackTVC::hideKeyboard()
{
    commentCell_->hideKeyboard();
}

int RZUnifiedFeedbackTVC::numberOfSectionsInTableView(UITableView &)
{
    // Section 0 holds the faces, 1 the type and the comment, 2 the button. Without a rating only
    // section 0 exists.
    return feedback_.rating ? 3 : 1;
}

int RZUnifiedFeedbackTVC::tableViewNumberOfRowsInSection(UITableView &, int section)
{
    return section == 1 ? 2 : 1;
}

std::shared_ptr<UITableViewCell> RZUnifiedFeedbackTVC::tableViewCellForRowAtIndexPath(UITableView &,
                                                                                      const IndexPath &path)
{
    if (path.section == 0)
        return ratingCell_;
    if (path.section == 2)
        return submitCell_;
    // Only section 1 is left at this point.
    if (path.row == 1)
        return commentCell_;
    typeCell_->detailTextLabel()->setText(feedback_.type);
    return typeCell_;
}

void RZUnifiedFeedbackTVC::tableViewDidSelectRowAtIndexPath(UITableView &table, const IndexPath &path)
{
    table.deselectRowAtIndexPath(path, true);
    // The type is the only row that leads to another page; the others work through the controls
    // inside them.
    if (path == IndexPath{1, 0})
        showTypes();
}

void RZUnifiedFeedbackTVC::setRating(const RZUnifiedFeedbackRating *rating)
{
    feedback_.rating = rating;
    // The number of sections changes between 1 and 3, so the whole table is asked again. A comment
    // typed before the rating was taken back is still in its cell when the section returns.
    tableView()->reloadData();
}

void RZUnifiedFeedbackTVC::showTypes()
{
    UINavigationController *const navigation = navigationController(*this);
    // Once the list has been pushed, this page is no longer on top, so a quick second tap doesn't
    // push another list.
    if (navigation->topViewController().get() != this)
        return;
    // Run by the list when a type is picked: the reload puts the new type in the row before the
    // list is popped.
    const auto choose = guarded(this, [this](const QString &type) {
        feedback_.type = type;
        tableView()->reloadData();
        navigationController(*this)->popViewController(true);
    });
    navigation->pushViewController(
        std::make_shared<RZUnifiedFeedbackValuesTVC>(Manager::feddbackTypes(feedback_.rating), feedback_.type, choose),
        true);
}

void RZUnifiedFeedbackTVC::submit()
{
    // std::exchange returns the former value, so the first call passes and later ones stop here.
    // The flag isn't set back in this method, so further taps while the thanks are showing send
    // nothing.
    if (std::exchange(isSubmitted_, true))
        return;
    hideKeyboard();
    // Typing doesn't update feedback_, so the comment has to be fetched before sending.
    feedback_.freeText = commentCell_->currentText();
    Manager::sendFeedback(feedback_);
    Manager::sharedInstance().trackGoal(3);
    // The page closes from the message's handler, so the user sees the thanks first.
    showMessage("Thank you for helping us in improving our app", "Success", "OK", {},
                guarded(this, [this](int) { navigationController(*this)->popViewController(true); }));
}
