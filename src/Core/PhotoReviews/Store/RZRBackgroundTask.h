#pragma once

#include "Platform/Storage/StoredObject.h"

class RZRPhoto;

// The record of one transfer. The records of a photo are the history of its attempts.
class RZRBackgroundTask : public StoredObject
{
public:
    enum class State { Running = 1, Completed, Failed };

    Stored<State> state{this, "state", State::Running};
    Stored<QDateTime> startDate{this, "startDate"};
    ToOne<RZRPhoto> photo{this, "photo"};
};

class RZRPhotoUploadTask : public RZRBackgroundTask
{
};

// A request for the token that an upload needs.
class RZRTokenDownloadTask : public RZRBackgroundTask
{
};
