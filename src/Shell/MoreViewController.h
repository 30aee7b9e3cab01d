/*
 * Declares a menu of screens that it points to but doesn't own, so they must outlive it; open()
 * needs the menu to be inside a navigation controller.
 */
#pragma once

#include "Core/Localization/TranslationTag.h"
#include "Platform/Views/UIViewController.h"

class SideMenuList;
struct TopLevelScreen;

// Lists the screens that have no tab of their own.
class MoreViewController : public UIViewController
{
public:
    MoreViewController(std::vector<const TopLevelScreen *> screens, TranslationTag title);

    void open(const TopLevelScreen &screen, bool animated);

    void loadView() override;
    void viewDidAppear(bool animated) override;

private:
    const std::vector<const TopLevelScreen *> screens_;
    std::shared_ptr<SideMenuList> list_;
};
