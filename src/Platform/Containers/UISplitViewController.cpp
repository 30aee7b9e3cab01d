/*
 * Lays out two controllers beside each other, the list first and the detail second, with a gap of
 * one pixel between them. setViewControllers() compares the old and new lists, so that only views
 * that come or go are exchanged, and showDetailViewController() goes through it with the same
 * first controller.
 */
#include "Platform/Containers/UISplitViewController.h"

#include "Platform/Containers/ChildExchange.h"
#include "Platform/Containers/EnclosingController.h"
#include "Platform/Views/ArrangedView.h"
#include "Platform/Views/UIScreen.h"

// In points; where the view is narrower than 800, 40 percent of its width is less and is used
// instead.
static constexpr double widestList = 320;

void UISplitViewController::loadView()
{
    setView(std::make_shared<ArrangedView>(*this, UIScreen::main().bounds(), [this] { arrange(); }));
    view()->setBackgroundColor(QColor(178, 178, 178)); // shows through as the divider
    for (const auto &controller : controllers_)
        view()->addSubview(controller->view());
}

void UISplitViewController::setViewControllers(Controllers controllers)
{
    const Controllers before = std::exchange(controllers_, controllers);
    // Views are exchanged only if this controller's own is loaded; otherwise loadView() adds them
    // later.
    exchangeChildren(*this, before, controllers, [this](const auto &leaving) {
        if (isViewLoaded())
            exchangeShownChild(*this, *view(), leaving, nullptr);
    });
    for (const auto &controller : controllers) {
        if (isViewLoaded() && std::ranges::find(before, controller) == before.end())
            exchangeShownChild(*this, *view(), nullptr, controller);
    }
    if (!controllers.empty()) // the master list always has compact width
        controllers.front()->setOverrideTraitCollection(
            UITraitCollection{UIUserInterfaceSizeClass::Compact, UIUserInterfaceSizeClass::Regular});
}

void UISplitViewController::showDetailViewController(const std::shared_ptr<UIViewController> &controller)
{
    if (!controllers_.empty())
        setViewControllers({controllers_.front(), controller});
}

UIViewController *UISplitViewController::childViewControllerForStatusBarHidden() const
{
    return controllers_.empty() ? nullptr : controllers_.back().get();
}

void UISplitViewController::arrange()
{
    const QRectF all = view()->bounds();
    const bool isRightToLeft = view()->isRightToLeft();
    const double line = 1 / UIScreen::main().scale(), list = std::min(widestList, all.width() * 0.4);
    const double rest = all.width() - list - line;
    const QRectF places[] = {{isRightToLeft ? rest + line : 0, 0, list, all.height()},
                             {isRightToLeft ? 0 : list + line, 0, rest, all.height()}};
    // A single controller fills the whole view.
    for (size_t i = 0; i < std::min<size_t>(2, controllers_.size()); ++i)
        controllers_[i]->view()->setFrame(controllers_.size() == 1 ? all : places[i]);
}

UISplitViewController *splitViewController(const UIViewController &controller)
{
    return enclosingController<UISplitViewController>(controller);
}
