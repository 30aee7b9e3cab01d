#pragma once

#include "Core/Guides/Content/CityGuide.h"
#include "Core/Guides/Store/GuideMapDownload.h"

// What a landing page offers to do with the guide's offline map: download it, cancel that, or remove the map again.
class OfflineMapPrompt : public Object
{
public:
    OfflineMapPrompt(const CityGuide &guide, std::function<void()> changed);

    QString text() const;
    QChar icon() const; // for cityGuideFontWithSize()
    QString actionName() const;
    bool isStored() const { return download_.state() == GuideMapDownload::State::Stored; }
    double progress() const { return download_.progress(); }

    // While the page is on the screen.
    void startObserving() { download_.startObserving(); }
    void stopObserving() { download_.stopObserving(); }

    // Asks first where it matters.
    void act();

private:
    void removeOfflineData();

    GuideMapDownload download_;
};
