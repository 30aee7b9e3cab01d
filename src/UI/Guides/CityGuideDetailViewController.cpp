#include "UI/Guides/CityGuideDetailViewController.h"

#include "Platform/Containers/UINavigationItem.h"
#include "Platform/Foundation/Device.h"

void CityGuideDetailViewController::viewWillAppear(bool animated)
{
    UIViewController::viewWillAppear(animated);
    // The section that was shown before may have left its button there.
    if (UIViewController *parent = parentViewController())
        navigationItem(*parent).setRightBarButtonItem(nullptr);
}

unsigned CityGuideDetailViewController::supportedInterfaceOrientations() const
{
    return Device::isTablet() ? UIViewController::supportedInterfaceOrientations() : UIInterfaceOrientationMaskPortrait;
}
