#pragma once

#include "Core/Localization/TranslationTag.h"
#include "Platform/Views/UIViewController.h"
#include "UI/Presentation/TranslatedScreen.h"

class SideMenuList;
struct TopLevelScreen;

// Lists the screens that have no tab of their own.
class MoreViewController : public UIViewController, public TranslatedScreen
{
public:
    MoreViewController(std::vector<const TopLevelScreen *> screens, TranslationTag title);

    void open(const TopLevelScreen &screen, bool animated);

    void loadView() override;
    void viewDidAppear(bool animated) override;
    void languageChange() override;

private:
    const std::vector<const TopLevelScreen *> screens_;
    const TranslationTag title_;
    std::shared_ptr<SideMenuList> list_;
};
