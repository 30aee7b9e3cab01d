/*
 * Fills a catalogue sheet with room controls that show made-up data. One sample offer serves most
 * of the cards, and the member's price uses a changed copy of it. Cells are measured before they
 * are added, because the sheet is given their height. The tap handlers do nothing, except that the
 * bed button opens its popover.
 */
#include "UI/RoomInfo/Catalogue/Pages.h"

#include "Core/DataModel/Loyalty/LoyaltySwitches.h"
#include "Core/DataModel/Reservation/Resvana.h"
#include "UI/BedConfigurations/RoomBedConfigurationsButton.h"
#include "UI/BedConfigurations/RoomBedConfigurationsPopoverPresenter.h"
#include "UI/Catalogue/CatalogueSheet.h"
#include "UI/RoomInfo/Cells/RZRoomInfoDirectBookCell.h"
#include "UI/RoomInfo/Cells/RZRoomInfoDirectBookTitleCell.h"
#include "UI/RoomInfo/Controls/RZHotelRoomBestPriceTableViewCell.h"
#include "UI/RoomInfo/Controls/RZHotelRoomCell.h"
#include "UI/RoomInfo/Controls/RZRoomActionView.h"
#include "UI/RoomInfo/Controls/RoomInfoTitleCell.h"

namespace {

std::shared_ptr<const RZRoomBlock> sampleOffer()
{
    const CurrencyCode euro("EUR");
    const auto room = std::make_shared<RZRoomBlock>();
    room->blockId = "catalogue";
    room->name = room->nameWithoutPolicies = "Double room with river view";
    room->currencyCode = euro;
    room->incrementalPrice = {{180, euro}, {360, euro}};
    // Higher than the first price of 180, since DirectBookView uses its discounted style only for
    // a rack rate above the price.
    room->givenRackRate = 240;
    room->maxPersons = 2;
    room->refundable = true;
    room->facilities = {"Balcony", "Bath", "Desk", "Minibar", "Safe", "Wi-Fi"};
    // Two alternatives to choose from: one double bed, or two single beds.
    room->bedConfigurations = {{{{"double bed", 1, {}, {}}}}, {{{"single beds", 2, {}, {}}}}};
    return room;
}

void addSampleCell(CatalogueSheet &sheet, const QString &title, const std::shared_ptr<UITableViewCell> &cell)
{
    constexpr double narrowestCard = 260;
    sheet.card(title);
    // The required priority holds the width at 260, while the height of 0 lets the cell take the
    // least its content needs. Texts wrap less on a wider card, so this height is enough there
    // too.
    sheet.add(cell, cell->systemLayoutSizeFitting({narrowestCard, 0}, UILayoutPriorityRequired).height());
}

void addMemberPrice(CatalogueSheet &sheet, const std::shared_ptr<Hotel> &hotel)
{
    // The sample is const, so the deal is set on a copy.
    const auto room = std::make_shared<RZRoomBlock>(*sampleOffer());
    room->isLumaroDeal = true;
    room->noLumaroMinRate = 200;
    // A local is enough, as DirectBookView reads the stay while it is being built and keeps no
    // reference to it.
    Resvana stay;
    stay.setHotel(hotel);
    // Must be on before the cell is made, because DirectBookView sets its price texts in its
    // constructor.
    LoyaltySwitches::current().strikethroughRates = true;
    addSampleCell(
        sheet, "Member's price",
        std::make_shared<RZRoomInfoDirectBookCell>(stay, *room, RZRoomInfoDirectBookCell::Button::Reserve, [] {}));
    // Off again before the next cards are built.
    LoyaltySwitches::current().strikethroughRates = false;
}

void addBedButton(CatalogueSheet &sheet, const BedPreference &preference)
{
    const auto button = std::make_shared<RoomBedConfigurationsButton>(preference);
    const auto presenter = std::make_shared<RoomBedConfigurationsPopoverPresenter>(preference);
    // The button owns this handler, so a strong pointer to the button would keep both alive for
    // good. The presenter has no other owner here and lives as long as the handler.
    button->onTap([presenter, weakButton = std::weak_ptr(button)] {
        const auto source = weakButton.lock();
        presenter->presentPopoverFromRect(source->rectForPopoverPresentation(), source,
                                          [shown = source.get()] { shown->updateTitle(); });
    });
    sheet.card("Bed button");
    sheet.add(button);
}

} // namespace

void showRoomControls(CatalogueSheet &sheet)
{
    const auto room = sampleOffer();
    const auto hotel = std::make_shared<Hotel>();
    // DirectBookView passes the hotel's currency along with the offer's price, so the two have to
    // match.
    hotel->currencyCode = room->currencyCode;
    const auto ignore = [] {};

    const auto actionView = std::make_shared<RZRoomActionView>(nullptr);
    actionView->setHotel(hotel);
    actionView->setRoom(room);
    // Comes after both setters and before the measuring below, so that the height is that of the
    // filled view.
    actionView->reloadData();
    sheet.card("Price and counter");
    sheet.add(actionView, actionView->sizeThatFits({200, 0}).height());

    addBedButton(sheet, {std::make_shared<Resvana>(), room});
    addSampleCell(sheet, "Title with counter",
                  std::make_shared<RoomInfoTitleCell>(room, RoomInfoTitleCell::Actions{ignore, ignore, ignore}));
    addSampleCell(sheet, "Title", std::make_shared<RZRoomInfoDirectBookTitleCell>(*room));
    addMemberPrice(sheet, hotel);
    addSampleCell(sheet, "Room card", std::make_shared<RZHotelRoomCell>("Our pick", *room, ignore));
    addSampleCell(sheet, "Best price", std::make_shared<RZHotelRoomBestPriceTableViewCell>(ignore));
}
