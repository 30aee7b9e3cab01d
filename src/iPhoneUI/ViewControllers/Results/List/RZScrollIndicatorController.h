#pragma once

#include "Platform/Foundation/IndexPath.h"
#include "Platform/Foundation/Weak.h"

class RZInsetLabel;
class UITableView;

class RZScrollIndicatorControllerDataSource
{
public:
    virtual ~RZScrollIndicatorControllerDataSource() = default;
    // The total count; less than 1 while unknown.
    virtual int denominatorForScrollIndicator() const = 0;
    // The number of the last item up to that row. If it is 0, the row above is asked.
    virtual int numeratorForScrollIndicator(const IndexPath &path) const = 0;
};

// Shows the scroll position ("12/148") beside a table while it scrolls.
class RZScrollIndicatorController : public Object
{
public:
    explicit RZScrollIndicatorController(UITableView &table);
    ~RZScrollIndicatorController() override;

    void setDataSource(Weak<RZScrollIndicatorControllerDataSource> dataSource) { dataSource_ = std::move(dataSource); }
    // Refreshes the indicator, and hides it if there is no position to show.
    void update(bool shows);

private:
    QString position(UITableView &table) const;
    void place(const UITableView &table);
    void hide();

    const Weak<UITableView> table_;
    Weak<RZScrollIndicatorControllerDataSource> dataSource_;
    const std::shared_ptr<RZInsetLabel> label_;
    Subscription leaving_;
};
