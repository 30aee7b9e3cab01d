#pragma once

#include "UI/Presentation/TranslatedScreen.h"
#include "Platform/Views/UIViewController.h"

class SideMenuList;
struct TopLevelScreen;

// Lists the screens that have no tab of their own.
class MoreViewController : public UIViewController, public TranslatedScreen
{
public:
    MoreViewController();

    void open(const TopLevelScreen &screen, bool animated);

    void loadView() override;
    void languageChange() override;

private:
    const std::vector<const TopLevelScreen *> screens_;
    std::shared_ptr<SideMenuList> list_;
};
