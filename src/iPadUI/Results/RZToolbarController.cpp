/*
 * Builds the toolbar and its buttons, and passes changes of the search results on to subclasses.
 * The toolbar is created with the controller and becomes its view in loadView(). From
 * viewDidLoad() on, each notification from the shared results calls didChangeRelevant(), so an
 * override of viewDidLoad() must call this one.
 */
#include "iPadUI/Results/RZToolbarController.h"

#include "Core/Stores/Results/HotelResults.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Controls/UIToolbar.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

static std::shared_ptr<UIButton> makeToolbarButton()
{
    const auto button = std::make_shared<UIButton>(QRectF(0, 0, 38, 38));
    button->titleLabel()->setFont(resvanaTitleBold());
    // A long title may shrink to 10/18 of its size, about 56%, before it is cut off.
    button->titleLabel()->setMinimumScaleFactor(10.0 / 18);
    button->setContentEdgeInsets({0, 2, 0, 2});
    button->setTitleColor(Qt::white);
    button->layer()->setCornerRadius(4);
    return button;
}

RZToolbarController::RZToolbarController() : toolbar_(std::make_shared<UIToolbar>()) {}

std::shared_ptr<UIButton> RZToolbarController::makeBlueButton()
{
    const auto button = makeToolbarButton();
    button->setBackgroundColor(resvanaBrightBlueColor());
    return button;
}

std::shared_ptr<UIButton> RZToolbarController::makeClearToolbarButton()
{
    const auto button = makeToolbarButton();
    button->layer()->setBorderColor(Qt::white);
    button->layer()->setBorderWidth(1);
    return button;
}

void RZToolbarController::loadView()
{
    toolbar_->setTranslucent(false);
    toolbar_->setBarTintColor(resvanaNavyBlueColor());
    setView(toolbar_);
}

void RZToolbarController::viewDidLoad()
{
    resultsChanges_ = NotificationCenter::observe(HotelResultsDidChangeRelevantNotification, &HotelResults::instance(),
                                                  [this](const Notification &) { didChangeRelevant(); });
}

void RZToolbarController::viewWillLayoutSubviews()
{
    // The height is fixed at barHeight, while the width follows the toolbar.
    setPreferredContentSize({toolbar_->bounds().width(), barHeight});
}
