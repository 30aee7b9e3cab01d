#include "UI/Presentation/ReadingDirection.h"

#include "Platform/Views/UIViewController.h"

void updateReadingDirection(UIViewController &controller)
{
    if (controller.isViewLoaded())
        controller.view()->setSemanticContentAttribute(UISemanticContentAttribute::Unspecified);
    // A covered child's view isn't part of this one.
    for (const auto &child : controller.childViewControllers())
        updateReadingDirection(*child);
}
