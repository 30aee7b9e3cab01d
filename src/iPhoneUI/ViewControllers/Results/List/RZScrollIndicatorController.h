#pragma once

#include "Platform/Foundation/IndexPath.h"
#include "Platform/Foundation/Weak.h"

class RZInsetLabel;
class UITableView;

class RZScrollIndicatorControllerDataSource
{
public:
    virtual ~RZScrollIndicatorControllerDataSource() = default;
    // How many there are in all; less than 1 while that isn't known.
    virtual int denominatorForScrollIndicator() const = 0;
    // Of the last one down to that row; 0 when none has come yet.
    virtual int numeratorForScrollIndicator(const IndexPath &path) const = 0;
};

// Says beside a table how far down one is, "12/148", while it moves.
class RZScrollIndicatorController : public Object
{
public:
    explicit RZScrollIndicatorController(UITableView &table);
    ~RZScrollIndicatorController() override;

    void setDataSource(Weak<RZScrollIndicatorControllerDataSource> dataSource) { dataSource_ = std::move(dataSource); }
    // Shown again, or only hidden when there is nothing to say any more.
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
