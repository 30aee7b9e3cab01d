#include "iPhoneUI/ViewControllers/DeveloperTools/ComponentCatalogue.h"

#include "Platform/Containers/UINavigationController.h"
#include "iPhoneUI/ViewControllers/DeveloperTools/CatalogueLook.h"
#include "iPhoneUI/ViewControllers/DeveloperTools/CataloguePages.h"
#include "iPhoneUI/ViewControllers/DeveloperTools/CatalogueRow.h"

static void showList(CatalogueSheet &sheet)
{
    sheet.card();
    for (const CataloguePage &page : cataloguePages()) {
        const auto row = std::make_shared<CatalogueRow>(page.title, page.summary);
        row->onTap([&sheet, &page] {
            navigationController(sheet)->pushViewController(std::make_shared<CatalogueSheet>(page.title, page.fill), true);
        });
        sheet.add(row);
    }
}

std::shared_ptr<UIViewController> componentCatalogue()
{
    auto catalogue = std::make_shared<UINavigationController>(std::make_shared<CatalogueSheet>("Components", showList));
    const auto &bar = catalogue->navigationBar();
    bar->setBarStyle(UIBarStyle::Black);
    bar->setBarTintColor(CatalogueLook::navy);
    bar->setTintColor(Qt::white);
    return catalogue;
}
