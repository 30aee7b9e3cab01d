/*
 * Checks two helpers for nested controllers: attaching a child so that it fills a container view,
 * and handing a title view up to the controller that shows it. Both tests build small hierarchies
 * by hand and need no window.
 */
#include "UI/Presentation/ChildViewController.h"
#include "UI/Presentation/FixedTitleView.h"

#include "Platform/Containers/Navigation/UINavigationController.h"

#include <gtest/gtest.h>

TEST(ViewControllerTests, ChildFillsContainerAndHasParent)
{
    class Child : public UIViewController
    {
    public:
        void didMoveToParentViewController(UIViewController *parent) override { movedTo = parent; }
        UIViewController *movedTo = nullptr;
    };
    UIViewController controller;
    controller.view()->setFrame({0, 0, 320, 480});
    const auto container = std::make_shared<UIView>(QRectF(10, 20, 200, 100)), other = std::make_shared<UIView>();
    controller.view()->addSubview(container);
    const auto child = std::make_shared<Child>();
    const LayoutConstraints constraints = attachChildViewController(controller, child, *container);

    // Resizing after the attachment proves that constraints do the filling: a frame copied once
    // would still be 200 by 100. The child's origin is (0, 0) because its frame is in the
    // container's coordinates.
    container->setFrame({10, 20, 250, 60});
    controller.view()->layoutIfNeeded();
    EXPECT_EQ(child->view()->frame(), QRectF(0, 0, 250, 60));
    EXPECT_EQ(child->movedTo, &controller);
    EXPECT_EQ(constraints, container->constraints());
}

TEST(ViewControllerTests, FixedTitlePropagatesToContainer)
{
    const auto title = std::make_shared<UIView>();
    const auto part = std::make_shared<UIViewController>(), screen = std::make_shared<UIViewController>();
    screen->addChildViewController(part);
    setFixedTitleView(*part, title);
    // The title is kept by the parent, not by the part it was set on.
    EXPECT_EQ(fixedTitleView(*part), nullptr);
    EXPECT_EQ(fixedTitleView(*screen), title);

    const auto top = std::make_shared<UIViewController>();
    const auto navigation = std::make_shared<UINavigationController>(screen);
    navigation->pushViewController(top, false);
    // Set again now that there is a stack: the title must reach the item of the top controller,
    // although part belongs to the screen below it.
    setFixedTitleView(*part, title);
    EXPECT_EQ(navigationItem(*top).titleView(), title);
    EXPECT_EQ(fixedTitleView(*navigation), nullptr);
}
