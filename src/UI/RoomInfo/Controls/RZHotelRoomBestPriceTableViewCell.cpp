/*
 * Fills a table row with one system button that runs the given action when tapped. Selection is
 * off, so the row itself shows no highlight; the button is the control.
 */
#include "UI/RoomInfo/Controls/RZHotelRoomBestPriceTableViewCell.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Controls/UIButton.h"
#include "UI/PropertyPage/PageLayout.h"

RZHotelRoomBestPriceTableViewCell::RZHotelRoomBestPriceTableViewCell(std::function<void()> action)
{
    setSelectionStyle(UITableViewCellSelectionStyle::None);
    const auto bestPriceButton = std::make_shared<UIButton>(UIButtonType::System);
    bestPriceButton->setTitle(translatedStringForTag("usp_best_price_full"));
    bestPriceButton->onTap(std::move(action));
    addFillingSubview(*contentView(), bestPriceButton, pageRowInsets);
}
