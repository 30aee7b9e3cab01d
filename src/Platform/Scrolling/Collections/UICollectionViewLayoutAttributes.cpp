/*
 * Builds attributes for a given element, copies and compares them, and converts a frame to the
 * stored centre and size.
 */
#include "Platform/Scrolling/Collections/UICollectionViewLayoutAttributes.h"

static std::shared_ptr<UICollectionViewLayoutAttributes> attributesFor(const UICollectionElement &element)
{
    auto attributes = std::make_shared<UICollectionViewLayoutAttributes>();
    attributes->setElement(element);
    return attributes;
}

std::shared_ptr<UICollectionViewLayoutAttributes> UICollectionViewLayoutAttributes::forCell(const IndexPath &path)
{
    return attributesFor({UICollectionElementCategory::Cell, {}, path});
}

std::shared_ptr<UICollectionViewLayoutAttributes>
UICollectionViewLayoutAttributes::forDecorationView(const QString &kind, const IndexPath &path)
{
    return attributesFor({UICollectionElementCategory::DecorationView, kind, path});
}

// Copies as this class, so a subclass with fields of its own has to override it, or the copy loses
// them.
std::shared_ptr<UICollectionViewLayoutAttributes> UICollectionViewLayoutAttributes::copy() const
{
    return std::make_shared<UICollectionViewLayoutAttributes>(*this);
}

// A subclass that adds fields has to compare them in an override, or differences in them go
// unnoticed.
bool UICollectionViewLayoutAttributes::isEqual(const UICollectionViewLayoutAttributes &other) const
{
    return element_ == other.element_ && center_ == other.center_ && size_ == other.size_
        && transform_ == other.transform_ && alpha_ == other.alpha_ && zIndex_ == other.zIndex_
        && hidden_ == other.hidden_;
}

void UICollectionViewLayoutAttributes::setFrame(const QRectF &frame)
{
    // A frame at (10, 20) of 100 by 50 is stored as centre (60, 45) with the same size. The
    // transform is left alone.
    center_ = frame.center();
    size_ = frame.size();
}
