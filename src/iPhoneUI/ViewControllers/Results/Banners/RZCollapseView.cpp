/*
 * Adds the expanded height to UIView's fields, so that RZCollapseController can observe it.
 */
#include "iPhoneUI/ViewControllers/Results/Banners/RZCollapseView.h"

#include "Platform/Foundation/Fields.h"

const Fields &RZCollapseView::fields() const
{
    static const Fields table = UIView::fields().with({observable("expandHeight")});
    return table;
}
