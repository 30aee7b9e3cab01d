/*
 * Keeps the state of one day's tile: a date, a type and four flags. Type and disabled state change
 * only through show(), while selection, highlight and mark have setters that redraw on a real
 * change. The tile doesn't decide what a choice means; it passes itself to the activation
 * callback.
 */
#pragma once

#include "Platform/Views/UIView.h"

#include <QDate>

// One day of a month sheet. The grid handles its touches.
class KalTileView : public UIView
{
public:
    enum class Type { Regular, Adjacent, Today };
    // Fixed at compile time, since the month sheet derives its width from it: 7 * 46 = 322.
    static constexpr QSizeF size{46, 44};

    // For assistive technology, which sends no touches.
    using Activation = std::function<void(KalTileView &)>;

    // The tile has no day until show() is called, so date() is invalid at first.
    KalTileView(const QPointF &origin, Activation activation)
        : UIView(QRectF(origin, size)), activation_(std::move(activation))
    {
    }

    // Also clears the selection, the highlight and the mark.
    void show(QDate date, Type type, bool isDisabled);
    QDate date() const { return date_; }
    bool isToday() const { return type_ == Type::Today; }
    bool belongsToAdjacentMonth() const { return type_ == Type::Adjacent; }
    bool isDisabled() const { return disabled_; }
    bool isMarked() const { return marked_; }

    void setSelected(bool selected) { setFlag(selected_, selected); }
    void setHighlighted(bool highlighted) { setFlag(highlighted_, highlighted); }
    void setMarked(bool marked) { setFlag(marked_, marked); }

    void drawRect(QPainter &painter, const QRectF &rect) override;
    bool accessibilityActivate() override;

protected:
    // Makes the tile an element of its own, with the label and traits below.
    bool isElementByDefault() const override { return true; }
    QString defaultAccessibilityLabel() const override;
    unsigned defaultAccessibilityTraits() const override;

private:
    void setFlag(bool &flag, bool value);
    QColor textColor() const;

    const Activation activation_;
    QDate date_;
    Type type_ = Type::Regular;
    bool selected_ = false, highlighted_ = false, marked_ = false, disabled_ = false;
};
