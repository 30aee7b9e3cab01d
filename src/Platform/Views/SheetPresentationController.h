#pragma once

#include "Platform/Views/UIPresentationController.h"

// Form and page sheets: a part of a large screen, with the rest behind a shade.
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
