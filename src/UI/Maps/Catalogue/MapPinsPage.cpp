/*
 * Fills a catalogue sheet with samples of the map's pins and cards, using made-up content. Each
 * icon provider gets two rows, unselected and selected, and keeps its state from one pin to the
 * next. The cards are filled first and measured afterwards, because their height depends on what
 * they hold.
 */
#include "Core/DataModel/Hotel/Hotel.h"
#include "Platform/Controls/UIImageView.h"
#include "Platform/Controls/UILabel.h"
#include "UI/Catalogue/CatalogueSheet.h"
#include "UI/Maps/Cards/HotelCalloutView.h"
#include "UI/Maps/Cards/RZSRHotelCalloutView.h"
#include "UI/Maps/Pins/RZSRVectorMapIconsProvider.h"

#include "UI/Maps/Catalogue/Pages.h"

static void addPinRow(CatalogueSheet &sheet, RZSRMapIconsProvider &icons)
{
    std::vector<std::shared_ptr<UIView>> pins;
    // The flags aren't cleared within a row, so they add up: the second pin is drawn with
    // roomsAvailable and presentInSR, the fourth with all four.
    const auto addPin = [&](bool &flag) {
        flag = true;
        const auto pin = std::make_shared<UIImageView>();
        pin->setImage(icons.image());
        pin->setContentMode(UIViewContentMode::Center);
        pins.push_back(pin);
    };
    for (bool *flag : {&icons.roomsAvailable, &icons.presentInSR, &icons.numbered, &icons.heart})
        addPin(*flag);
    sheet.addRow(pins, 36);
}

static void addPinRows(CatalogueSheet &sheet, RZSRMapIconsProvider &&icons)
{
    for (const bool isSelected : {false, true}) {
        // The previous row left its flags on, so the provider is reset before each row. The
        // selected flag comes after, where the reset can't undo it.
        icons.prepareForReuse();
        icons.selected = isSelected;
        addPinRow(sheet, icons);
    }
}

static void addSoldOutCard(CatalogueSheet &sheet)
{
    const auto hotel = std::make_shared<Hotel>();
    hotel->name = "Casa do Miradouro";
    hotel->info = "Above the river.";
    hotel->hotel_class = HotelClass(4);
    const auto card = std::make_shared<RZSRHotelCalloutView>();
    // Gives the view its height, which the next line reads.
    card->setHotel(hotel);
    sheet.add(card, card->bounds().height());
}

static void addCompactCallout(CatalogueSheet &sheet)
{
    const auto callout = std::make_shared<HotelCalloutView>();
    callout->titleLabel->setText("Casa do Miradouro");
    callout->subtitleLabel->setText("Rua das Flores 12");
    callout->ratingLabel->setText("8.9");
    callout->ratingView->setRating(4, false);
    callout->priceLabel->setText("€ 240");
    callout->nightCountLabel->setText("2 nights");
    sheet.add(callout, callout->sizeThatFits({300, 0}).height());
}

void showMapPinsAndCards(CatalogueSheet &sheet)
{
    sheet.card("Drawn pins");
    addPinRows(sheet, RZSRVectorMapIconsProvider());
    sheet.card("Pin images");
    addPinRows(sheet, RZSRMapIconsProvider());
    sheet.card("Cards");
    addSoldOutCard(sheet);
    addCompactCallout(sheet);
}
