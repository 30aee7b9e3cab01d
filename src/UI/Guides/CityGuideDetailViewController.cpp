#include "UI/Guides/CityGuideDetailViewController.h"

#include "Platform/Containers/Navigation/UINavigationItem.h"

void CityGuideDetailViewController::viewWillAppear(bool animated)
{
    UIViewController::viewWillAppear(animated);
    // The section that was shown before may have left its button there.
    if (UIViewController *parent = parentViewController())
        navigationItem(*parent).setRightBarButtonItem(nullptr);
}
