/*
 * Plugs in, at launch, an editor that reads the saved groups from the profile service on each call
 * instead of holding a profile. It passes the service's profile changes on to its own observers,
 * which it holds weakly.
 */
#include "Core/Account/RZUserProfileService.h"
#include "Core/DataModel/Search/RZSavedGroupsEditor.h"
#include "Core/Support/Lifecycle.h"

namespace {

// The groups of whichever profile is current, so that a list stays valid across reloads and sign-ins.
class CurrentSavedGroups : public RZSavedGroupsEditor
{
public:
    bool hasProfile() const override { return bool(profile()); }
    const std::vector<SavedGroup> &savedGroups() const override { return orEmpty(profile()).savedGroups; }

    void addSavedGroupsObserver(const Weak<RZSavedGroupsEditorObserver> &observer) override
    {
        // Drops observers that no longer exist, so the list doesn't grow with each screen that
        // comes and goes.
        std::erase_if(observers_, std::logical_not());
        observers_.push_back(observer);
        // One subscription, made for the first observer, serves all later ones.
        if (!profileChanges_)
            profileChanges_ = RZUserProfileService::instance().observe("userProfile", [this] { reload(); });
    }

private:
    static const std::shared_ptr<const RZUserProfile> &profile()
    {
        return RZUserProfileService::instance().userProfile();
    }

    void reload()
    {
        // Iterates over a copy, since an observer may add another one while it is being told,
        // which would invalidate the iterators.
        for (const auto &observer : std::vector(observers_)) {
            if (observer)
                observer->editorDidReloadGroups();
        }
    }

    std::vector<Weak<RZSavedGroupsEditorObserver>> observers_;
    Subscription profileChanges_;
};

} // namespace

void installCoreProfileEditing(Lifecycle &app)
{
    app.on(LaunchPhase::PlugIn, [] { RZSavedGroupsEditor::plugIn(std::make_shared<CurrentSavedGroups>()); });
}
