#pragma once

#include "Core/Guides/Lists/ListedGuides.h"
#include "Platform/Foundation/Object.h"

#include <map>

class UIViewController;

// Opens, downloads and removes guides for the list of guides. A phone downloads a guide when it is opened.
class GuidesListActions : public Object
{
public:
    explicit GuidesListActions(UIViewController &screen) : screen_(screen) {}

    void openGuide(const ListedGuide &guide);
    // Tells the user to reserve first.
    void explainLockedGuide(const ListedGuide &guide);
    void downloadGuide(const ListedGuide &guide);
    void deleteGuide(const ListedGuide &guide);

private:
    void openInLanguage(const ListedGuide &guide);
    void showLandingPage(const ListedGuide &guide);
    void initializeCityGuideDownload(qint64 ufi);

    UIViewController &screen_;
    std::map<qint64, Subscription> downloads_; // those that were started here
};
