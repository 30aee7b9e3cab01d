#pragma once

#include "Platform/Scrolling/Collections/UICollectionViewFlowLayout.h"

// Fills the gap under each item, except the last of its section, with a separator. Not used yet.
class FlowLayoutWithSeparators : public UICollectionViewFlowLayout
{
public:
    static inline const QString separatorKind = QStringLiteral("SeparatorView");

    FlowLayoutWithSeparators();

    void setSeparatorColor(const QColor &color);
    // From both sides of the item.
    void setSeparatorInset(double inset);

    UICollectionViewElements layoutAttributesForElementsInRect(const QRectF &rect) override;
    Attributes layoutAttributesForDecorationViewOfKind(const QString &kind, const IndexPath &path) override;

private:
    Attributes separatorUnder(const UICollectionViewLayoutAttributes &item);
    double lineSpacingOfSection(int section);

    QColor separatorColor_;
    double separatorInset_ = 0;
};
