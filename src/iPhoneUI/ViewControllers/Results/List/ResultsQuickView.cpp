/*
 * Opens a preview of a property when its row is pressed deeply or long, and teaches the gesture
 * with a tutorial. Outside the experiment, no recognizer is added and the presenter stays null, so
 * the press handler can use it unchecked but hideTutorial can't. A timer tries the tutorial every
 * three seconds until it has been shown. The screen and the table are held by reference and must
 * outlive this object.
 */
#include "iPhoneUI/ViewControllers/Results/List/ResultsQuickView.h"

#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Foundation/Clock.h"
#include "Platform/Scrolling/Tables/UITableView.h"
#include "Platform/Views/UIApplication.h"
#include "Platform/Views/UIWindow.h"
#include "iPhoneUI/ViewControllers/QuickView/QuickViewTutorial.h"
#include "iPhoneUI/ViewControllers/QuickView/RZDeepPressGestureRecognizer.h"
#include "iPhoneUI/ViewControllers/QuickView/RZHotelQuickViewPresenter.h"
#include "iPhoneUI/ViewControllers/Results/Card/HotelSearchResultCell.h"

ResultsQuickView::ResultsQuickView(UIViewController &screen, UITableView &table,
                                   std::function<void(const std::shared_ptr<Hotel> &)> showHotel)
    : screen_(screen), table_(table)
{
    if (trackVariant(quickViewExperiment) == 0)
        return;
    quickPresenter_ = std::make_shared<RZHotelQuickViewPresenter>(screen, std::move(showHotel));
    press_ = makeDeepOrLongPress(guarded(this, [this] { pressChanged(); }));
    table.addGestureRecognizer(press_);
    // The order matters: users who have already seen the tutorial are never entered into its
    // experiment, because trackVariant isn't reached for them.
    if (!QuickViewTutorial::didShowTutorialForCurrentVersion() && trackVariant(quickViewTutorialExperiment) != 0)
        tutorialAttempts_ = Clock::every(3, [this] { showTutorialIfPossible(); });
}

ResultsQuickView::~ResultsQuickView() = default;

void ResultsQuickView::pressChanged()
{
    // Only the start of a press looks for a row. Later states go straight to the presenter, even
    // if no row was accepted at the start.
    if (press_->state() != UIGestureState::Began)
        return quickPresenter_->pressChanged(*press_);
    const auto row = table_.cellForRowAtIndexPath(table_.indexPathForRowAtPoint(press_->locationIn(&table_)));
    // A row of another kind, such as a banner, fails the cast, and a swiped one is left alone.
    if (const auto cell = std::dynamic_pointer_cast<HotelSearchResultCell>(row); cell && !cell->isSwiped())
        quickPresenter_->pressBegan(*press_, cell->hotel(), *cell);
}

void ResultsQuickView::hideTutorial()
{
    if (quickPresenter_)
        quickPresenter_->hideTutorial();
}

void ResultsQuickView::showTutorialIfPossible()
{
    // Returning here leaves the timer running, so the next attempt follows three seconds later.
    if (!screen_.isVisible() || !quickPresenter_->isReadyToShowTutorial() || table_.isDragging())
        return;
    // The user may have found the gesture while the tutorial waited.
    if (QuickViewTutorial::didShowTutorialForCurrentVersion()) {
        tutorialAttempts_ = {};
    } else if (const auto cell = cellForTutorial()) {
        // If no cell is suitable, neither the tutorial nor the stage is recorded, and the timer
        // goes on.
        quickPresenter_->showTutorialForView(*cell, cell->hotel());
        trackStage(1, quickViewTutorialExperiment);
        tutorialAttempts_ = {};
    }
}

// The second property, or else the first, if no sheet covers it and there is room for the text below it.
std::shared_ptr<HotelSearchResultCell> ResultsQuickView::cellForTutorial() const
{
    const auto rows = table_.visibleCells();
    std::shared_ptr<HotelSearchResultCell> chosen;
    int candidates = rows.size() > 1 ? 2 : 0;
    const QRectF screen = table_.window()->bounds();
    const double lowestBottom = screen.bottom() - QuickViewTutorial::spaceBelowResult(screen.width());
    for (const auto &row : rows) {
        const auto cell = std::dynamic_pointer_cast<HotelSearchResultCell>(row);
        // The cast is tested first, so rows of other kinds don't use up a turn. With a banner and
        // the properties A, B and C visible, A and B are examined, and B wins if both fit because
        // it overwrites A. With fewer than two visible rows, no cell is examined.
        if (!cell || candidates-- <= 0)
            continue;
        const QRectF frame = cell->convertRectTo(cell->bounds(), nullptr);
        // The frame is in window coordinates. If the topmost view at its centre isn't inside the
        // cell, something covers the cell.
        const UIView *const onTop = UIApplication::shared().hitTest(frame.center());
        if (onTop && onTop->isDescendantOf(cell.get()) && frame.bottom() < lowestBottom)
            chosen = cell;
    }
    return chosen;
}
