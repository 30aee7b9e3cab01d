#pragma once

#include "Core/Wayfinding/Routing/RouteUpdateDelegate.h"
#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/Foundation/Error.h"
#include "Platform/Foundation/Weak.h"

// Finds walking routes in a downloaded file of paths. Reads and searches it in the background; a newer request replaces
// the earlier ones. Main thread only.
class MapGraph : public Object
{
public:
    MapGraph(const QString &source, Weak<RouteUpdateDelegate> delegate);
    ~MapGraph() override;

    bool isReady() const { return isReady_; }
    // Whether a route is still being searched for.
    bool isBusy() const { return isBusy_; }
    // Can be called before the graph is ready.
    void routeFrom(const CLLocationCoordinate2D &start, const CLLocationCoordinate2D &end);

private:
    struct Search;

    void didRead(const Error &error);
    void answer(const std::vector<CLLocationCoordinate2D> &route);

    const Weak<RouteUpdateDelegate> delegate_;
    const DispatchQueue queue_{"wayfinding"};
    const std::shared_ptr<Search> search_;
    bool isReady_ = false, isBusy_ = false;
};
