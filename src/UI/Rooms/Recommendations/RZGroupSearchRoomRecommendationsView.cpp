/*
 * Registers an empty view as the layout for this container's name, and loads the layout of that
 * name as soon as the container is created.
 */
#include "UI/Rooms/Recommendations/RZGroupSearchRoomRecommendationsView.h"

const SSVShippedLayout
    RZGroupSearchRoomRecommendationsView::shippedLayout("RZGroupSearchRoomRecommendationsView",
                                                        &RZGroupSearchRoomRecommendationsView::makeLayout);

RZGroupSearchRoomRecommendationsView::RZGroupSearchRoomRecommendationsView()
    : SSVFloatingLayoutContainerView("RZGroupSearchRoomRecommendationsView")
{
    loadServerSideView();
}
