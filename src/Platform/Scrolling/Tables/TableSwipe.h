#pragma once

#include "Platform/Foundation/IndexPath.h"

#include <QColor>

#include <memory>

class UIPanGestureRecognizer;
class UITableView;
class UITableViewCell;
class UIView;

// Swiping a row towards the leading edge reveals its action buttons. One row at a time.
class TableSwipe
{
public:
    explicit TableSwipe(UITableView &table);

    const std::shared_ptr<UITableViewCell> &openCell() const { return cell_; }
    bool isButton(const UIView &view) const;
    void open(const std::shared_ptr<UITableViewCell> &cell);
    void close(bool animated);

    const std::shared_ptr<UIPanGestureRecognizer> &recognizer() const { return pan_; }
    // Called once the pan has passed its threshold.
    bool mayBegin();

private:
    void followFinger();
    double panDistance() const;
    bool makeButtons(const std::shared_ptr<UITableViewCell> &cell);
    void addButton(const QString &title, const QColor &color, std::function<void(const IndexPath &)> action);
    void setSwipeOffset(double delta);

    UITableView &table_;
    std::shared_ptr<UIPanGestureRecognizer> pan_;
    std::shared_ptr<UITableViewCell> cell_;
    std::shared_ptr<UIView> buttons_;
    double width_ = 0; // of all buttons
    double delta_ = 0; // the row's current swipe offset
    double start_ = 0; // the offset when the pan began
};
