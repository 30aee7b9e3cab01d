#include "iPhoneUI/ViewControllers/DeveloperTools/ComponentCatalogue.h"

#include "iPhoneUI/ViewControllers/DeveloperTools/CataloguePages.h"

std::shared_ptr<UIViewController> componentCatalogue()
{
    return std::make_shared<CatalogueSheet>("Component catalogue", [](CatalogueSheet &sheet) {
        for (const CataloguePage &page : cataloguePages())
            page.fill(sheet);
    });
}
