/*
 * Gives the two-line title smaller fonts under a component name of its own, so the server can lay
 * it out separately.
 */
#include "iPhoneUI/ViewControllers/Search/Parts/RZSearchTitleViewCompact.h"

#include "UI/DesignSystem/ResvanaFonts.h"

const SSVShippedLayout RZSearchTitleViewCompact::shippedLayout("RZSearchTitleViewCompact",
                                                               &RZSearchTitleViewCompact::makeLayout);

RZSearchTitleViewCompact::RZSearchTitleViewCompact() : RZSearchTitleView("RZSearchTitleViewCompact")
{
    // The base constructor used here leaves the loading to this class.
    loadServerSideView();
}

std::shared_ptr<UIView> RZSearchTitleViewCompact::makeLayout()
{
    return makeLabels(resvanaTitleMedium(), resvanaBody());
}
