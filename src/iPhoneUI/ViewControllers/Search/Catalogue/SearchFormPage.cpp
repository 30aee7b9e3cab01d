/*
 * Fills a catalogue sheet with the start screen's form, two variants of the purpose view and the
 * purpose picker. The form is shown as a child screen and also serves as the delegate of both
 * purpose views.
 */
#include "iPhoneUI/ViewControllers/Search/Catalogue/Pages.h"

#include "UI/Catalogue/CatalogueSheet.h"
#include "iPhoneUI/ViewControllers/Search/Purpose/RZTravelPurposeSelectionViewController.h"
#include "iPhoneUI/ViewControllers/Search/Purpose/RZTravelPurposeView.h"
#include "iPhoneUI/ViewControllers/Search/YellowSearchOptionsViewController.h"

void showSearchForm(CatalogueSheet &sheet)
{
    sheet.card("The start screen's form");
    const auto form = std::make_shared<YellowSearchOptionsViewController>();
    // A child screen is added in this order: the parent first, then its view, then the notice that
    // the move is done.
    sheet.addChildViewController(form);
    sheet.add(form->view());
    form->didMoveToParentViewController(&sheet);

    sheet.card("What a trip is for");
    sheet.add(RZTravelPurposeView::newWithDelegate(form, RZTravelPurposeView::Variant::TwoButtons));
    sheet.add(RZTravelPurposeView::newWithDelegate(form, RZTravelPurposeView::Variant::ChooseButton));

    const auto purposes = std::make_shared<RZTravelPurposeSelectionViewController>(TravelPurpose::Leisure);
    // The width has to be set before preferredContentSize() is read below, as the sheet takes the
    // picker's height from it.
    purposes->fitWidth(311);
    sheet.addChildViewController(purposes);
    sheet.add(purposes->view(), purposes->preferredContentSize().height());
    purposes->didMoveToParentViewController(&sheet);
}
