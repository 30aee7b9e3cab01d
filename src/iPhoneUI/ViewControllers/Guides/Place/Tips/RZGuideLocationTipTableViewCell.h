/*
 * Wraps the view that draws a tip in a review cell, giving the base class a new content view and
 * the identifier that this class publishes for its cells.
 */
#pragma once

#include "UI/Reviews/Cards/ReviewHostingCell.h"
#include "iPhoneUI/ViewControllers/Guides/Place/Tips/RZGuideLocationTipTableViewCellContentView.h"

// A traveller's tip for a place.
class RZGuideLocationTipTableViewCell : public ReviewHostingCell<RZGuideLocationTipTableViewCellContentView>
{
public:
    static inline const QString identifier = QStringLiteral("RZGuideLocationTipTableViewCell");

    RZGuideLocationTipTableViewCell()
        : ReviewHostingCell(std::make_shared<RZGuideLocationTipTableViewCellContentView>(), identifier)
    {
    }
};
