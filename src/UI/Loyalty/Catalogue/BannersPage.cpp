/*
 * Fills a catalogue sheet with samples of the loyalty banners, using fixed counts and a stock
 * photo. The first banner gets buttons that play its animation and toggle its collapsed state. The
 * tablet's banner is a table cell shown outside a table, so its size is worked out by hand and it
 * sits in a scroll view.
 */
#include "Platform/Controls/UILabel.h"
#include "Platform/Scrolling/UIScrollView.h"
#include "UI/Catalogue/CatalogueSheet.h"
#include "UI/Loyalty/Aspiring/RZAspiringLumaroView.h"
#include "UI/Loyalty/Aspiring/RZSRWideAspiringLumaroBannerCell.h"
#include "UI/Loyalty/Banners/RZLumaroBannerView.h"
#include "UI/Loyalty/Banners/RZLumaroProfileDescriptionView.h"
#include "UI/Loyalty/Catalogue/Pages.h"

void showLoyaltyBanners(CatalogueSheet &sheet)
{
    const UIImage photo = UIImage::named("StartScreen");
    const auto stays = std::make_shared<RZAspiringLumaroView>();
    stays->setBackgroundColor(Qt::white);
    stays->titleLabel()->setText(RZAspiringLumaroView::titleForNumberOfRemainingStays(2));
    stays->messageLabel()->setText(RZAspiringLumaroView::messageForNumberOfRemainingStays(2, "5 Mar"));
    stays->setImages({photo, photo, photo});
    stays->setImagesInvisible(false);
    sheet.card("Start screen, nearly a member");
    sheet.add(stays);
    // The handlers hold a plain pointer, so they rely on the sheet keeping the view for as long as
    // its buttons.
    sheet.addButton("Bring the photos in", [view = stays.get()] { view->animateImagesIn(); });
    sheet.addButton("Collapse or expand", [view = stays.get()] { view->setCollapsed(!view->isCollapsed()); });

    sheet.card("Profile");
    sheet.add(std::make_shared<RZLumaroBannerView>());
    sheet.add(std::make_shared<RZLumaroProfileDescriptionView>());

    constexpr double tabletWidth = 568;
    const auto wide = std::make_shared<RZSRWideAspiringLumaroBannerCell>();
    wide->setResvanasCount(4);
    sheet.card("Tablet's results, nearly a member");
    // Measured after the count is set, so that the height suits the content shown. The width is
    // binding and the height follows from it.
    const double height = wide->systemLayoutSizeFitting({tabletWidth, 0}, UILayoutPriorityRequired).height();
    const auto scroll = std::make_shared<UIScrollView>();
    wide->setFrame({0, 0, tabletWidth, height});
    scroll->addSubview(wide);
    // As tall as the scroll view itself, so the banner scrolls sideways only.
    scroll->setContentSize({tabletWidth, height});
    sheet.add(scroll, height);
}
