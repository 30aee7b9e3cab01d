#pragma once

#include "Platform/Foundation/IndexPath.h"
#include "Platform/Foundation/Weak.h"

#include <QRectF>

#include <vector>

class RZScrollView;
class RZSeriesViewLayout;

class RZSeriesViewLayoutConfiguration
{
public:
    virtual ~RZSeriesViewLayoutConfiguration() = default;
    virtual int numberOfGroupsInSeriesLayout(RZSeriesViewLayout &) { return 1; }
    virtual int seriesLayoutNumberOfElementsInGroup(RZSeriesViewLayout &, int group) = 0;
};

enum class RZGalleryLayoutElementKind { Header, Cell };

// An element of a strip. The path's section is its group; a group title has no row.
struct RZGalleryLayoutElement
{
    RZGalleryLayoutElementKind kind;
    IndexPath indexPath;
    QRectF frame;
};

// The layout of a horizontally scrolling strip of groups. It is recomputed on every reload.
class RZSeriesViewLayout : public Object
{
public:
    void setConfigurator(Weak<RZSeriesViewLayoutConfiguration> configurator)
    {
        configurator_ = std::move(configurator);
    }
    // Called by the strip when the layout is assigned.
    void setSeriesView(Weak<RZScrollView> seriesView) { seriesView_ = std::move(seriesView); }

    virtual void recalculateLayout() = 0;
    virtual std::vector<RZGalleryLayoutElement> elementsInRect(const QRectF &rect) const = 0;
    virtual bool shouldRecalculateLayoutForBoundsChange(const QRectF &) const { return false; }

protected:
    RZSeriesViewLayoutConfiguration *configurator() const { return configurator_.get(); }
    RZScrollView *seriesView() const { return seriesView_.get(); }

private:
    Weak<RZSeriesViewLayoutConfiguration> configurator_;
    Weak<RZScrollView> seriesView_;
};
