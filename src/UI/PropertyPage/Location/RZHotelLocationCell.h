/*
 * Declares a row that remembers which coordinate its map belongs to, so that it can be configured
 * repeatedly without a new snapshot each time.
 */
#pragma once

#include "Platform/Foundation/RequestHandle.h"
#include "Platform/Maps/MapGeometry.h"
#include "Platform/Scrolling/Tables/UITableViewCell.h"

class Hotel;
class RZHotelTransportPoint;
class UIImage;

// A property's address and nearest station beside a small map. Sizes itself.
class RZHotelLocationCell : public UITableViewCell
{
public:
    RZHotelLocationCell();

    void configureWithHotel(const Hotel &hotel);

private:
    void arrange();
    void showStation(const RZHotelTransportPoint *station);
    void loadMapImage(const Hotel &hotel);
    // Looks up and decodes in the background, then shows the picture if there is none yet.
    void loadCachedImage(const QUrl &cacheURL);
    void setMapImage(const UIImage &image);

    const std::shared_ptr<UILabel> addressLabel_, nearestTransportPointLabel_, stationIcon_, pinLabel_;
    const std::shared_ptr<UIImageView> mapImageView_;
    std::shared_ptr<UIView> stationLine_;
    // Empty before the first map and after a failed snapshot.
    std::optional<CLLocationCoordinate2D> snapshottedCoordinate_;
    RequestHandle snapshotter_;
};
