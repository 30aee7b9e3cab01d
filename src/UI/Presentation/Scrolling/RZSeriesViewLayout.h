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

// Something in a strip. The section of its path is its group; the title of a group has no row.
struct RZGalleryLayoutElement
{
    RZGalleryLayoutElementKind kind;
    IndexPath indexPath;
    QRectF frame;
};

// Says where everything stands in a strip of groups that scrolls sideways. The strip asks for it again whenever it
// reloads.
class RZSeriesViewLayout : public Object
{
public:
    void setConfigurator(Weak<RZSeriesViewLayoutConfiguration> configurator)
    {
        configurator_ = std::move(configurator);
    }
    // By the strip itself, when it is given the layout.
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
