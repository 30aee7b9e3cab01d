/*
 * Assembles the tablet's start screen and routes what is chosen on it. The search form and the
 * login banner are child controllers stacked in one column over a picture, with a row of selling
 * points above and the strip of places below. Appearance and language events are passed on to the
 * strip's controller, whose delegate calls come back here and open routes. The child controllers
 * are added before their views are arranged and told of the move afterwards.
 */
#include "iPadUI/Start/StartupViewController_iPad.h"

#include "Core/Support/CoreNotifications.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/Navigation/Routes/ConfirmationRoutes.h"
#include "UI/Navigation/Routes/SearchRoutes.h"
#include "UI/Navigation/Routes/TabletMenuRoutes.h"
#include "iPadUI/Start/TabletSearchForm.h"
#include "iPhoneUI/ViewControllers/SignIn/Banner/LoginBannerViewController.h"
#include "iPhoneUI/ViewControllers/Start/SellingPointsRows.h"
#include "iPhoneUI/ViewControllers/Start/StartPicture.h"

// The form has to stay first in parts_: arrange positions the column by the first view, and
// cancelled casts the first part to TabletSearchForm, which throws for another type.
StartupViewController_iPad::StartupViewController_iPad()
    : parts_{std::make_shared<TabletSearchForm>(), std::make_shared<LoginBannerViewController>()},
      sellingPoints_(rowOf({}, 20)), placesOfInterest_(std::make_shared<RZPlacesOfInterestPresentationController>(this))
{
}

StartupViewController_iPad::~StartupViewController_iPad() = default;

void StartupViewController_iPad::viewDidLoad()
{
    IPadViewController::viewDidLoad();
    showTranslation(*this, "search");
    setAutomaticallyAdjustsScrollViewInsets(false);
    view()->setBackgroundColor(resvanaGrayColor05());
    // Containment goes in three steps: add the children, put their views into the hierarchy in
    // arrange, then tell them that the move is complete.
    for (const auto &part : parts_)
        addChildViewController(part);
    arrange();
    for (const auto &part : parts_)
        part->didMoveToParentViewController(this);
    // makeHeader has already filled the row once. This fills it again when the figures change
    // while the screen exists.
    const auto showFigures = [this](const Notification &) { showSellingPoints(*sellingPoints_, Qt::white); };
    figuresObserver_ = NotificationCenter::observe(ResvanaUSPsDidUpdate, showFigures);
}

std::shared_ptr<UIView> StartupViewController_iPad::makeHeader()
{
    showSellingPoints(*sellingPoints_, Qt::white);
    const auto header = std::make_shared<UIView>();
    header->setBackgroundColor(colorWithHexColor(0x003580, 0.6f));
    addConstrainedSubviews(*header, {sellingPoints_});
    // As the row is centred, the 40 leaves at least 20 on either side.
    activate({sellingPoints_->centerX() == header->centerX(), sellingPoints_->width() <= header->width() - 40,
              sellingPoints_->top() == header->top() + 8, sellingPoints_->bottom() == header->bottom() - 8});
    return header;
}

void StartupViewController_iPad::arrange()
{
    constexpr double widestForm = 680, margin = 20;
    const auto picture = makeStartPicture(), header = makeHeader(), form = parts_.front()->view();
    const auto strip = placesOfInterest_->presentationView();
    const auto column = columnOf({}, 12);
    for (const auto &part : parts_)
        column->addArrangedSubview(part->view());
    addConstrainedSubviews(*view(), {picture, header, column, strip});
    // The column wants the full width less 40 but may not exceed 680: a view 600 wide gives 560,
    // one 1024 wide gives 680. The strip's distance from the bottom and the form's height on the
    // picture are preferences. When space is short they give way, while the gaps between header,
    // column and strip hold, so the strip can slide down past the bottom edge. The picture ends 20
    // above the strip and so reaches at least 20 below the column.
    activate({
        picture->top() == view()->top(),
        picture->leading() == view()->leading(),
        picture->trailing() == view()->trailing(),
        picture->bottom() == strip->top() - margin,
        header->top() == topLayoutGuide()->bottom(),
        header->leading() == view()->leading(),
        header->trailing() == view()->trailing(),
        column->centerX() == picture->centerX(),
        column->width() <= widestForm,
        (column->width() == view()->width() - 2 * margin).withPriority(UILayoutPriorityRequired - 1),
        // High enough to leave room for the popovers and the keyboard.
        (form->centerY() == picture->centerY() - 60).withPriority(UILayoutPriorityDefaultLow - 1),
        column->top() >= header->bottom() + margin,
        strip->leading() == view()->leading(),
        strip->trailing() == view()->trailing(),
        strip->top() >= column->bottom() + 2 * margin,
        (strip->bottom() == view()->bottom() - margin).withPriority(UILayoutPriorityDefaultHigh - 1),
    });
}

void StartupViewController_iPad::viewWillAppear(bool animated)
{
    IPadViewController::viewWillAppear(animated);
    placesOfInterest_->prepareToShow();
}

void StartupViewController_iPad::viewDidDisappear(bool animated)
{
    IPadViewController::viewDidDisappear(animated);
    placesOfInterest_->prepareToHide();
}

void StartupViewController_iPad::languageDidChange()
{
    // The selling points and the strip hold texts set from here, so both are filled again.
    IPadViewController::languageDidChange();
    showSellingPoints(*sellingPoints_, Qt::white);
    placesOfInterest_->updatePresentationSubviews();
}

void StartupViewController_iPad::didSelectRecentSearch()
{
    // Relies on the delegate's contract that the current stay was updated before the call.
    open(*this, SearchLocationRoute{Resvana::currentResvana()->destination()});
}

void StartupViewController_iPad::cancelled()
{
    // The calendar popover belongs to the form, so it is closed here before the base class handles
    // the cancel.
    dynamic_cast<TabletSearchForm &>(*parts_.front()).closeCalendar();
    IPadViewController::cancelled();
}

void StartupViewController_iPad::didSelectStay(const std::shared_ptr<RZCompletedResvana> &stay)
{
    open(*this, ConfirmationRoute{stay});
}

void StartupViewController_iPad::didSelectAllStays(const std::shared_ptr<UIView> &button)
{
    // The button travels in the route as the view to present from.
    open(*this, TabletReservationsRoute{button});
}
