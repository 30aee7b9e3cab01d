#pragma once

// The groups of rows and controls that the room information screen shows.
struct RoomInfoPresentationOptions
{
    bool details = true; // photos, description, facilities and beds
    bool policies = true;
    bool title = true;
    bool bookButton = true;
    bool bedChooser = true;

    bool showsAnything() const { return details || policies || title || bookButton || bedChooser; }
};

// The phone layout reserves from a row. The tablet layout has a title, striped rows and a footer bar; an experiment
// gives tablets the phone layout.
enum class RoomInfoLayout { Phone, Tablet };
RoomInfoLayout currentRoomInfoLayout();

// The goals of that experiment. The values are reported.
enum class RoomInfoGoal { ClosedWithButton = 1, Left, OpenedGallery, Reserved };
void trackRoomInfoGoal(RoomInfoGoal goal);
