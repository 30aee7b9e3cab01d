#pragma once

#include "Platform/Foundation/IndexPath.h"

#include <QColor>

#include <memory>

class UIPanGestureRecognizer;
class UITableView;
class UITableViewCell;
class UIView;

// Lets a row be drawn aside, away from where reading ends, which uncovers its buttons. One row at a time.
class TableSwipe
{
public:
    explicit TableSwipe(UITableView &table);

    const std::shared_ptr<UITableViewCell> &openCell() const { return cell_; }
    bool isButton(const UIView &view) const;
    void open(const std::shared_ptr<UITableViewCell> &cell);
    void close(bool animated);

    const std::shared_ptr<UIPanGestureRecognizer> &recognizer() const { return pan_; }
    // Asked when a finger has gone far enough.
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
    double delta_ = 0; // that the row is drawn aside
    double start_ = 0; // how far that was when the finger came
};
