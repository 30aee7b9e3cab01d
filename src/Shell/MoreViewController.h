#pragma once

#include "Platform/Views/UIViewController.h"
#include "UI/Presentation/TranslatedScreen.h"

class SideMenuList;
struct TopLevelScreen;

// Lists the screens that have no tab of their own.
class MoreViewController : public UIViewController, public TranslatedScreen
{
public:
    explicit MoreViewController(std::vector<const TopLevelScreen *> screens);

    void open(const TopLevelScreen &screen, bool animated);

    void loadView() override;
    void languageChange() override;

private:
    const std::vector<const TopLevelScreen *> screens_;
    std::shared_ptr<SideMenuList> list_;
};
