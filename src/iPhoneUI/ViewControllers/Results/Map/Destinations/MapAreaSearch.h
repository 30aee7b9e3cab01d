#pragma once

#include "Core/Stores/Results/HotelSearchCall.h"
#include "Core/Support/LoadingToken.h"
#include "Platform/Foundation/Weak.h"
#include "Platform/Maps/MapGeometry.h"

class Location;

class MapAreaSearchDelegate
{
public:
    virtual ~MapAreaSearchDelegate() = default;
    virtual CLLocationCoordinate2D areaSearchMapCenter() const = 0;
    // With the first properties of a search of the visible area.
    virtual void areaSearchDidFindHotelsInView() = 0;
};

// The searches that start from the results map. The current results stay until a response arrives; if none does, the
// previous destination and radius are restored. Main thread only.
class MapAreaSearch : public Object, public HotelSearchCallDelegate
{
public:
    explicit MapAreaSearch(Weak<MapAreaSearchDelegate> delegate);
    ~MapAreaSearch() override;

    void actionSearchHere(const MKCoordinateRegion &region);
    // Whether there is a search to go back to: the one before the first area search.
    bool hasOriginalSearch() const { return original_.has_value(); }
    void actionOriginalSearch();

private:
    enum class Kind { InView, NearCenter, Original };
    struct Area
    {
        std::shared_ptr<const Location> destination;
        double radius = 0; // in kilometres
    };

    static Area currentArea();
    static void setCurrentArea(const Area &area);

    void actionSearchNear();
    void start(Kind kind, const Area &area, const QString &searchTag, const RZHotelDownloadUserData &userData);
    void cancelUnlessAnswered();
    void hideLoadingSheet();
    void reportNoResults();

    void hotelSearchCallReceivedResults(HotelSearchCall &call, const HotelsByID &hotels, bool completed,
                                        const RZHotelDownloadUserData &) override;
    void hotelSearchCallFailed(HotelSearchCall &call, const Error &error, const RZHotelDownloadUserData &) override;
    void hotelSearchCallInterrupted(HotelSearchCall &call) override;

    const Weak<MapAreaSearchDelegate> delegate_;
    std::optional<Area> original_;
    Area previous_;
    Kind kind_ = Kind::InView;
    std::shared_ptr<HotelSearchCall> call_;
    LoadingToken loading_;
};
