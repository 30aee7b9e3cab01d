/*
 * Builds a row around a map view that the caller supplies, with a thin line at the top and bottom,
 * an optional caption and one tap action for the whole row. layoutSubviews() places everything by
 * hand. expandedHeight has to be set before that for the map to keep its size; at the default of 0
 * the map is as tall as the row.
 */
#include "UI/PropertyPage/Location/RZHotelMapTableViewCell.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Gestures/UITapGestureRecognizer.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

RZHotelMapTableViewCell::RZHotelMapTableViewCell(std::shared_ptr<UIView> mapView, std::function<void()> didTapMapView)
    : mapView_(std::move(mapView)), showOnMapLabel_(styledLabel(resvanaSubtitle(), resvanaBrightBlueColor()))
{
    // Cuts off the parts of the map that reach beyond a lower row.
    setClipsToBounds(true);
    setSelectionStyle(UITableViewCellSelectionStyle::None);
    setAccessibilityText(*this, "show_on_map");
    // Added first, so that the lines and the caption lie above the map.
    addSubview(mapView_);
    for (const auto &shadow : {topShadow_, bottomShadow_}) {
        shadow->setBackgroundColor(colorWithHexColor(0x333333, 0.1F));
        addSubview(shadow);
    }
    showOnMapLabel_->setBackgroundColor(colorWithHexColor(0xffffff, 0.85F));
    showOnMapLabel_->setTextAlignment(TextAlignment::Center);
    showOnMapLabel_->setText(translatedStringForTag("show_on_map"));
    showOnMapLabel_->setHidden(true);
    addSubview(showOnMapLabel_);
    addGestureRecognizer(std::make_shared<UITapGestureRecognizer>(std::move(didTapMapView)));
}

void RZHotelMapTableViewCell::setShowLabel(bool shows)
{
    showOnMapLabel_->setHidden(!shows);
}

void RZHotelMapTableViewCell::layoutSubviews()
{
    constexpr double captionHeight = 30;
    UITableViewCell::layoutSubviews();
    const double width = bounds().width(), height = bounds().height();
    const double mapHeight = std::max(height, expandedHeight);
    // Centres the map on the row. With an expandedHeight of 300 and a row of 100, the map starts
    // at -100 and its middle third is visible.
    mapView_->setFrame(QRectF(0, (height - mapHeight) / 2, width, mapHeight).toAlignedRect());
    topShadow_->setFrame({0, 0, width, 1});
    bottomShadow_->setFrame({0, height - 1, width, 1});
    showOnMapLabel_->setFrame({0, height - captionHeight, width, captionHeight});
}
