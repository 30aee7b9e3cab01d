/*
 * Declares the tag and its cell. The setters only store values under the keys that the layout
 * binds to, so a caller finishes with rebindProperties to make them visible.
 */
#pragma once

#include "Platform/Controls/UIImage.h"
#include "Platform/Scrolling/Collections/UICollectionViewCell.h"
#include "ServerDrivenViews/Layouts/SSVShippedLayout.h"
#include "ServerDrivenViews/Views/SSVContainerView.h"

// The tag of one facility.
class RZAccountFacilitySSView : public SSVContainerView
{
public:
    RZAccountFacilitySSView();

    void setName(const QString &name) { boundObjects()->set("name", name); }
    void setBackgroundImage(const UIImage &image) { boundObjects()->set("backgroundImage", image); }
    void setTextColor(const QColor &color) { boundObjects()->set("textColor", color); }

private:
    static const SSVShippedLayout shippedLayout;

    std::shared_ptr<UIView> makeLayout();
};

class RZAccountFacilityCollectionViewCell : public UICollectionViewCell
{
public:
    RZAccountFacilityCollectionViewCell();

    // Made together with the cell and kept for its whole life, so a reused cell gets new values
    // and not a new view.
    const std::shared_ptr<RZAccountFacilitySSView> facilityView = std::make_shared<RZAccountFacilitySSView>();
};
