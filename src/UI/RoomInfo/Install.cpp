/*
 * Registers the room information route, which pushes a new view controller for the given route,
 * and a catalogue page of room controls.
 */
#include "UI/Navigation/FeatureRegistry.h"
#include "UI/RoomInfo/RoomInfoViewController.h"

#include "UI/RoomInfo/Catalogue/Pages.h"

void installUIRoomInfo(FeatureRegistry &app)
{
    app.route<RoomInfoRoute>(
        pushing([](const RoomInfoRoute &route) { return std::make_shared<RoomInfoViewController>(route); }));
    app.addCataloguePage({"Room controls", "Counters and bed choosers", showRoomControls});
}
