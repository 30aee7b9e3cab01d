/*
 * Describes one element of a collection view: which one it is, and where and how it appears. The
 * identity is a plain value with equality and an order, so it can be a key in a sorted container.
 * The attributes combine an identity with geometry and appearance. They store the centre and size
 * and derive the frame from them, so changing either one changes the frame too.
 */
#pragma once

#include "Platform/Foundation/IndexPath.h"
#include "Platform/Foundation/Object.h"

#include <QRectF>
#include <QTransform>

enum class UICollectionElementCategory { Cell, SupplementaryView, DecorationView };

inline const QString UICollectionElementKindSectionHeader = QStringLiteral("UICollectionElementKindSectionHeader");

// Identifies an element: a cell by its index path, other views by index path and kind.
struct UICollectionElement
{
    UICollectionElementCategory category = UICollectionElementCategory::Cell;
    QString kind; // empty for cells
    IndexPath path;

    friend bool operator==(const UICollectionElement &, const UICollectionElement &) = default;
    friend bool operator<(const UICollectionElement &a, const UICollectionElement &b)
    {
        // Compares category first, then path, then kind. These are the same fields that ==
        // compares, so elements are equivalent in a sorted container only if they are equal.
        return std::tie(a.category, a.path, a.kind) < std::tie(b.category, b.path, b.kind);
    }
};

// The geometry and appearance of one collection element. Layouts may subclass it.
class UICollectionViewLayoutAttributes : public Object
{
public:
    static std::shared_ptr<UICollectionViewLayoutAttributes> forCell(const IndexPath &path);
    static std::shared_ptr<UICollectionViewLayoutAttributes> forDecorationView(const QString &kind,
                                                                               const IndexPath &path);

    virtual std::shared_ptr<UICollectionViewLayoutAttributes> copy() const;
    virtual bool isEqual(const UICollectionViewLayoutAttributes &other) const;

    const UICollectionElement &element() const { return element_; }
    void setElement(const UICollectionElement &element) { element_ = element; }
    const IndexPath &indexPath() const { return element_.path; }
    UICollectionElementCategory representedElementCategory() const { return element_.category; }
    const QString &representedElementKind() const { return element_.kind; }

    // Before the transform.
    QRectF frame() const { return {center_ - QPointF(size_.width(), size_.height()) / 2, size_}; }
    void setFrame(const QRectF &frame);
    const QPointF &center() const { return center_; }
    void setCenter(const QPointF &center) { center_ = center; }
    const QSizeF &size() const { return size_; }
    // The centre stays put, so the frame grows on both sides: widening it from 100 to 120 moves
    // the left edge 10 to the left.
    void setSize(const QSizeF &size) { size_ = size; }
    const QTransform &transform() const { return transform_; }
    void setTransform(const QTransform &transform) { transform_ = transform; }
    double alpha() const { return alpha_; }
    void setAlpha(double alpha) { alpha_ = alpha; }
    bool isHidden() const { return hidden_; }
    void setHidden(bool hidden) { hidden_ = hidden; }
    // Elements with a higher index are drawn on top.
    int zIndex() const { return zIndex_; }
    // Virtual, unlike the other setters, so a subclass can react to a new index or adjust it.
    virtual void setZIndex(int zIndex) { zIndex_ = zIndex; }

private:
    UICollectionElement element_;
    QPointF center_;
    QSizeF size_;
    QTransform transform_;
    // With these defaults, new attributes are opaque and visible until a layout says otherwise.
    double alpha_ = 1;
    int zIndex_ = 0;
    bool hidden_ = false;
};

using UICollectionViewElements = std::vector<std::shared_ptr<UICollectionViewLayoutAttributes>>;
