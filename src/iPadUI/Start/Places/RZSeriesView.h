/*
 * Declares a scrolling strip and the two interfaces it talks to: one supplies card views and group
 * titles, the other hears about taps. Nothing is built until a layout pass finds both a layout and
 * a data source.
 */
#pragma once

#include "UI/Presentation/Scrolling/RZScrollView.h"
#include "UI/Presentation/Scrolling/RZSeriesViewLayout.h"

class RZSeriesView;
class UILabel;

class RZSeriesViewDataSource
{
public:
    virtual ~RZSeriesViewDataSource() = default;
    virtual std::shared_ptr<UIView> seriesViewViewForElement(RZSeriesView &, const IndexPath &path) = 0;
    virtual QString seriesViewTitleForGroup(RZSeriesView &, int /*group*/) { return {}; }
};

class RZSeriesViewActionHandler
{
public:
    virtual ~RZSeriesViewActionHandler() = default;
    virtual void seriesViewDidSelectElement(RZSeriesView &, const IndexPath &path) = 0;
};

// A horizontal strip of views in titled groups. A title stays in sight while its group does.
class RZSeriesView : public RZScrollView
{
public:
    explicit RZSeriesView(const QRectF &frame);

    // The layout is shared, and gets a plain pointer back to this view.
    void setLayout(const std::shared_ptr<RZSeriesViewLayout> &layout);
    void setDataSource(Weak<RZSeriesViewDataSource> dataSource) { dataSource_ = std::move(dataSource); }
    void setActionsHandler(Weak<RZSeriesViewActionHandler> handler) { actionsHandler_ = std::move(handler); }
    // Also call after changing the layout direction.
    void reload();

    void layoutSubviews() override;

private:
    // Keeps the layout's place next to the view, so that frames can be recomputed while scrolling
    // without asking the layout again.
    struct Element
    {
        RZGalleryLayoutElement place;
        std::shared_ptr<UIView> view;
    };

    void makeElements();
    std::shared_ptr<UIView> makeCell(const IndexPath &path);
    std::shared_ptr<UIView> makeTitle(int group);
    QRectF frameOf(const Element &element) const;

    std::shared_ptr<RZSeriesViewLayout> layout_;
    Weak<RZSeriesViewDataSource> dataSource_;
    Weak<RZSeriesViewActionHandler> actionsHandler_;
    std::vector<Element> elements_;
    // Starts as true so that the first complete layout pass builds the elements.
    bool isOutOfDate_ = true;
};
