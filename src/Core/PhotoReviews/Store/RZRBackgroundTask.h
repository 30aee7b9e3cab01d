#pragma once

#include "Platform/Storage/StoredObject.h"

class RZRPhoto;

// The record of one background transfer. The records of a photo are the history of its attempts.
class RZRBackgroundTask : public StoredObject
{
public:
    enum class State { Running = 1, Completed, Failed };

    Stored<qint64> taskIdentifier{this, "taskIdentifier"}; // of the session's task
    Stored<State> state{this, "state", State::Running};
    Stored<QDateTime> startDate{this, "startDate"};
};

class RZRPhotoUploadTask : public RZRBackgroundTask
{
public:
    Stored<QString> filePath{this, "filePath"}; // of the request's body
    Stored<QByteArray> responseData{this, "responseData"};
    ToOne<RZRPhoto> photo{this, "photo"};
};

class RZRTokenDownloadTask : public RZRBackgroundTask
{
public:
    ToOne<RZRPhoto> photo{this, "photo"};
};
