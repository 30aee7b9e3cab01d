/*
 * Makes itself the transitioning delegate of a controller and builds a new presentation controller
 * each time that controller is presented, handing over the insets and dismiss handler set by then.
 */
#include "UI/Presentation/Panels/RZModalPresenter.h"

#include "Platform/Views/UIViewController.h"

RZModalPresenter::RZModalPresenter(const Controller &controller)
{
    controller->setTransitioningDelegate(this);
    // The delegate is asked for a presentation controller only with the Custom style.
    controller->setModalPresentationStyle(UIModalPresentationStyle::Custom);
}

std::shared_ptr<RZModalPresenter>
RZModalPresenter::newActionSheetPresenterFroViewController(const Controller &controller)
{
    auto presenter = std::make_shared<RZModalPresenter>(controller);
    presenter->setContentRectInsets(bottomPanelInsets);
    return presenter;
}

std::shared_ptr<UIPresentationController>
RZModalPresenter::presentationControllerForPresentedViewController(const Controller &presented, const Controller &,
                                                                   const Controller &source)
{
    auto presentation = std::make_shared<RZModalPresentationController>(presented, source);
    presentation->setContentRectInsets(contentRectInsets_);
    // Exchanging empties the member, so a second presentation does not inherit the handler.
    presentation->setDismissHandler(std::exchange(dismissHandler_, nullptr));
    return presentation;
}
