#pragma once

#include "Platform/Views/UIView.h"

#include <QPainterPath>
#include <QStringList>

// The popup above a pressed key. Shows its character, or alternatives to choose from.
class KeyBalloon : public UIView
{
public:
    // Frames are in the keyboard's coordinates.
    KeyBalloon(const QRectF &key, const QStringList &signs, double keyboardWidth);

    const QString &chosen() const { return signs_[chosen_]; }
    void choose(double x);

    void drawRect(QPainter &painter, const QRectF &rect) override;

private:
    QRectF cell(qsizetype index) const;

    QStringList signs_; // from left to right
    qsizetype chosen_ = 0;
    QRectF body_;
    QPainterPath outline_;
};
