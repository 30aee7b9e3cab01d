#pragma once

#include "DataSources/RZDataSource.h"
#include "Platform/Scrolling/Tables/UITableView.h"
#include "iPadUI/Property/DataSources/RZHotelDataSourceDelegate.h"
#include "iPadUI/Property/DataSources/RZHotelDataSourceViewController.h"

class Hotel;
class Resvana;

// What all sections of one page share. The page owns it.
struct HotelPageContext
{
    std::shared_ptr<Hotel> hotel;
    const std::shared_ptr<Resvana> resvana;
    RZHotelDataSourceViewController &viewController;
};

// What a popover points at.
struct PopoverAnchor
{
    IndexPath row;
    std::shared_ptr<UIView> view = {}; // in the row's cell; null for the whole row
    QRectF rect = {};                  // a part of the row, in the cell's coordinates
};

// The page's messages to its tree of sections.
class RZHotelDataSourceComposing
{
public:
    virtual ~RZHotelDataSourceComposing() = default;
    // The sender, which can be any section, has added to the property.
    virtual void didUpdateHotel(RZDataSource & /*sender*/) {}
    // The page's width has changed.
    virtual void invalidateLayout() {}
    // Null for another section's popover.
    virtual std::optional<PopoverAnchor> anchorForPopover(const RZPopoverPresentationContext &) { return {}; }
};

// The base of sections and their containers. `Base` is RZDataSource or a subclass.
template <class Base>
class HotelPageDataSource : public Base, public RZHotelDataSourceComposing
{
protected:
    RZHotelDataSourceDelegate *hotelDelegate() const
    {
        return dynamic_cast<RZHotelDataSourceDelegate *>(Base::delegate());
    }

private:
    QString missingTransitionFromState(const QString &state, const QString &toState) override;
};
