#include "Shell/RZPhoneUI.h"

#include "Shell/TopLevelScreens.h"
#include "UI/DesignSystem/IconLabel.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Navigation/SideMenuInteraction.h"
#include "UI/Navigation/SideMenuItem.h"
#include "UI/Presentation/ResvanaNavigationController.h"

static std::shared_ptr<UIViewController> inNavigation(const std::shared_ptr<UIViewController> &screen)
{
    if (dynamic_cast<UINavigationController *>(screen.get()))
        return screen;
    return std::make_shared<ResvanaNavigationController>(screen);
}

RZPhoneUI::RZPhoneUI() : menu_(std::make_shared<SideMenuViewController>())
{
    SideMenuViewController::Controllers stacks;
    for (const TopLevelScreen &screen : topLevelScreens()) {
        const auto stack = inNavigation(screen.make());
        const auto image = imageFromIcon(*labelWithCustomFont(resvanaFontWithSize(24), screen.icon));
        setSideMenuItem(*stack, std::make_shared<SideMenuItem>(QString(), image));
        stacks.push_back(stack);
    }
    menu_->setViewControllers(stacks);
    nameScreens();
}

void RZPhoneUI::nameScreens()
{
    for (size_t place = 0; place < topLevelScreens().size(); ++place) {
        const auto &stack = dynamic_cast<UINavigationController &>(*menu_->viewControllers()[place]);
        sideMenuItem(stack).setTitle(translatedStringForTag(topLevelScreens()[place].title));
        installSideMenuBarButtonItem(*stack.viewControllers().front());
    }
}

std::shared_ptr<UINavigationController> RZPhoneUI::navigationController() const
{
    return std::static_pointer_cast<UINavigationController>(menu_->viewControllers().front());
}

void RZPhoneUI::hideModalScreens()
{
    if (menu_->presentedViewController())
        menu_->dismissViewController(false);
}

void RZPhoneUI::openHomePage()
{
    hideModalScreens();
    menu_->setMenuOpen(false, false);
    navigationController()->popToRootViewController(false);
    menu_->selectViewController(navigationController());
}

void RZPhoneUI::languageChange()
{
    nameScreens();
    menu_->languageChange();
}
