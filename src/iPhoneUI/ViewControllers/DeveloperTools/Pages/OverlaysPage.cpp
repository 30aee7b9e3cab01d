/*
 * Shows bars, notices and overlays that usually lie over or around other content, each in a small
 * area of the sheet. Views that need surroundings get them here: a stage for the offline banner, a
 * long label for the read-more overlay, a coloured holder for the cutout. The banner is the one
 * part that a button changes afterwards.
 */
#include "iPhoneUI/ViewControllers/DeveloperTools/Pages/Pages.h"

#include "Platform/Controls/UIButton.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Arrangement.h"
#include "UI/Catalogue/CatalogueSheet.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Presentation/Overlays/NoInternetView.h"
#include "UI/Presentation/Overlays/RZCutoutHolderView.h"
#include "UI/Presentation/Overlays/RZDistanceOverlayView.h"
#include "UI/Presentation/Overlays/RZReadMoreOverlayView.h"
#include "UI/Presentation/RZArtificialNavigationBar.h"
#include "UI/Presentation/RZToolBar.h"

static void addBars(CatalogueSheet &sheet)
{
    const auto navigation = std::make_shared<RZArtificialNavigationBar>();
    navigation->titleLabel()->setText("Amsterdam");
    navigation->titleLabel()->setHidden(false);
    navigation->rightButton()->setTitle("Map");
    navigation->rightButton()->setHidden(false);
    const auto tools = std::make_shared<RZToolBar>();
    const auto reset = std::make_shared<UIButton>(), apply = std::make_shared<UIButton>();
    reset->setTitle("Reset");
    apply->setTitle("Show 128 places");
    // The map ties the names in the layout string to the views. The string puts both buttons in
    // one row with spacing around them, and "==reset" makes them equally wide, however long their
    // titles are.
    tools->addViews({{"reset", reset}, {"apply", apply}}, "|-spacing-[reset]-spacing-[apply(==reset)]-spacing-|");

    sheet.card("Bars");
    sheet.add(navigation, 64);
    sheet.add(tools, 50);
}

static void addNotices(CatalogueSheet &sheet)
{
    const auto stage = std::make_shared<UIView>();
    // Whatever part of the banner lies outside the stage is cut off, so it can't cover the
    // neighbouring cards.
    stage->setClipsToBounds(true);
    const auto banner = std::make_shared<NoInternetView>(0);
    stage->addSubview(banner);
    const auto distance = std::make_shared<RZDistanceOverlayView>();
    distance->setDistance(2.5);

    sheet.card("Notices");
    // The stage is given the banner's usual height, so the space stays reserved while the banner
    // is hidden.
    sheet.add(stage, NoInternetView::usualHeight);
    // An alpha of 0 counts as hidden, so the press shows the banner; with any other value it hides
    // it. The state is read from the view at each press.
    sheet.addButton("Toggle the offline banner", [banner] { banner->show(banner->alpha() == 0, true); });
    sheet.add(distance);
}

static void addLongText(CatalogueSheet &sheet)
{
    const auto text = CatalogueSheet::label(
        "Prices are for one room and include taxes. Some places ask for a deposit when you arrive, others for a card "
        "that is charged only when you don't come. What holds for yours is said before you reserve, and again in your "
        "confirmation.",
        resvanaSubtitle(), resvanaGrayColor01());
    // Without word wrapping the label would end in an ellipsis, which would compete with the
    // overlay on top of it.
    text->setLineBreakMode(LineBreakMode::WordWrapping);
    addFillingSubview(*text, std::make_shared<RZReadMoreOverlayView>(), {0, 0, -14, 0});
    sheet.card("Truncated text");
    // The fixed height is too small for the whole text, so there is something for the overlay to
    // cover.
    sheet.add(text, 72);
}

static void addCutout(CatalogueSheet &sheet)
{
    const auto holder = std::make_shared<RZCutoutHolderView>();
    holder->setBackgroundColor(resvanaNavyBlueColor());
    // The cutout is centred vertically in the holder: 15 + 30 + 15 = 60, the height given below.
    holder->addSubview(std::make_shared<RZCutoutView>(QRectF(20, 15, 80, 30)));
    sheet.card("Cutout");
    sheet.add(holder, 60);
}

void showOverlays(CatalogueSheet &sheet)
{
    addBars(sheet);
    addNotices(sheet);
    addLongText(sheet);
    addCutout(sheet);
}
