#pragma once

#include <QString>

// Short feedback sounds. Main thread only.
class SystemSound
{
public:
    // Plays resources/sounds/<name>.wav. Silent without a sound server, and in tests and trial runs.
    static void play(const QString &name);
};
