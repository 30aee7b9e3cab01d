#pragma once

#include "Platform/Views/Presentation/UIPresentationController.h"

// Presents form and page sheets: part of a large screen, with the rest dimmed.
class SheetPresentationController : public UIPresentationController
{
public:
    using UIPresentationController::UIPresentationController;

    QRectF frameOfPresentedViewInContainerView() const override;
    std::optional<UITraitCollection> overrideTraitCollection() const override;
    void presentationTransitionWillBegin() override;
    void dismissalTransitionWillBegin() override;

private:
    std::shared_ptr<UIView> shade_;
};
