/*
 * Assembles the sections of the profile in a fixed order and acts as the delegate of their fields.
 * All sections share one editor; its change notices and those of the language run update(), which
 * refreshes every section before it announces a single reload. A change of the business purpose
 * alone only updates which sections are visible. The sign-out button is a data source of its own,
 * kept outside sections_, so none of these loops touch it.
 */
#include "iPhoneUI/ViewControllers/ProfileEditor/Sections/RZUserProfileDataSource.h"

#include "Core/Support/CoreNotifications.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "iPhoneUI/ViewControllers/ProfileEditor/Sections/RZUserProfileBusinessBookerSectionDataSource.h"
#include "iPhoneUI/ViewControllers/ProfileEditor/Sections/RZUserProfileBusinessToolSectionDataSource.h"
#include "iPhoneUI/ViewControllers/ProfileEditor/Sections/RZUserProfileCompanyDetailsSectionDataSource.h"
#include "iPhoneUI/ViewControllers/ProfileEditor/Sections/RZUserProfileCreditCardSectionDataSource.h"
#include "iPhoneUI/ViewControllers/ProfileEditor/Sections/RZUserProfileEmailSectionDataSource.h"
#include "iPhoneUI/ViewControllers/ProfileEditor/Sections/RZUserProfileGroupsSectionDataSource.h"
#include "iPhoneUI/ViewControllers/ProfileEditor/Sections/RZUserProfileNameSectionDataSource.h"
#include "iPhoneUI/ViewControllers/ProfileEditor/Sections/RZUserProfileOtherSectionDataSource.h"
#include "iPhoneUI/ViewControllers/ProfileEditor/Sections/RZUserProfilePrivateSectionDataSource.h"

RZUserProfileDataSource::RZUserProfileDataSource(const RZUserProfileFieldCell::Palette &palette)
{
    using Cards = RZUserProfileCreditCardSectionDataSource;
    sections_ = {std::make_shared<RZUserProfileNameSectionDataSource>(),
                 std::make_shared<RZUserProfileGroupsSectionDataSource>()};
    // Decided once, at construction. The email section then takes third place, between the groups
    // and the private details.
    if (trackVariant(tagForDevice("bb_multiple_emails_profile")) == 2)
        sections_.push_back(std::make_shared<RZUserProfileEmailSectionDataSource>());
    // The type of the list is spelled out because its elements are pointers to different classes,
    // from which no common type would be deduced.
    for (const std::shared_ptr<RZUserProfileSectionDataSource> &section :
         std::initializer_list<std::shared_ptr<RZUserProfileSectionDataSource>>{
             std::make_shared<RZUserProfilePrivateSectionDataSource>(),
             std::make_shared<RZUserProfileOtherSectionDataSource>(),
             std::make_shared<RZUserProfileBusinessToolSectionDataSource>(),
             std::make_shared<RZUserProfileBusinessBookerSectionDataSource>(),
             std::make_shared<RZUserProfileCompanyDetailsSectionDataSource>(),
             std::make_shared<Cards>(Cards::Filter::Personal), std::make_shared<Cards>(Cards::Filter::Business)})
        sections_.push_back(section);

    // The palette has to come before updateFields, since a section may read it while building its
    // rows, as the email section does.
    for (const auto &section : sections_) {
        section->setPalette(palette);
        section->setFieldDelegate(this);
        section->updateFields();
        addDataSource(section);
    }
    languageChanges_ = NotificationCenter::observe(RZLanguageChange, [this](const Notification &) { update(); });
}

void RZUserProfileDataSource::setEditor(const std::shared_ptr<RZUserProfileData> &editor)
{
    // exchange stores the new editor and returns the old one. Setting the same editor again stops
    // here, with its subscriptions intact and no reload.
    if (std::exchange(editor_, editor) == editor)
        return;
    // Both subscriptions belong to the former editor. They are ended before the null check, so
    // that after a change to null the old editor can no longer refresh the table.
    editorChanges_.end();
    purposeChanges_.end();
    for (const auto &section : sections_)
        section->setEditor(editor);
    if (editor) {
        editorChanges_ = NotificationCenter::observe(RZUserProfileEditorChanged, editor.get(),
                                                     [this](const Notification &) { update(); });
        // The purpose decides whether the company details are shown, not what their rows hold, so
        // the fields aren't refreshed here.
        purposeChanges_ = editor->observe("isBusinessBooker", [this] {
            for (const auto &section : sections_)
                section->updateVisibility();
        });
    }
    update();
}

void RZUserProfileDataSource::update()
{
    for (const auto &section : sections_)
        section->updateFields();
    notifyDidReloadData();
}

void RZUserProfileDataSource::setViewControllerPresenter(const Weak<RZUserProfileViewControllerPresenter> &presenter)
{
    for (const auto &section : sections_)
        section->setViewControllerPresenter(presenter);
}

void RZUserProfileDataSource::setLogoutBlock(std::function<void()> block)
{
    if (!block) {
        // The local pointer keeps the button's data source alive while it is removed. A second
        // call with null finds nothing and does nothing.
        if (const auto logout = std::exchange(logout_, nullptr))
            removeDataSource(logout);
        return;
    }
    // Only a new data source is added to the table. A later block replaces the former one in the
    // same button, so there is never a second button.
    const bool isNew = !logout_;
    if (isNew)
        logout_ = std::make_shared<RZUserProfileLogoutDataSource>();
    logout_->setLogoutBlock(std::move(block));
    if (isNew)
        addDataSource(logout_);
}

QString RZUserProfileDataSource::titleForKeyPath(const QString &key) const
{
    for (const auto &section : sections_) {
        // The two company sections share key paths such as "company.name", so the order of the
        // sections decides which answer is returned first.
        if (const QString title = section->titleForKeyPath(key); !title.isEmpty())
            return title;
    }
    return {};
}

// Focus

RZUserProfileFields RZUserProfileDataSource::allFields() const
{
    // Joining the rows in the order of the sections makes the first field of one section the
    // neighbour of the last field of the section before it.
    RZUserProfileFields fields;
    for (const auto &section : sections_)
        std::ranges::copy(section->profileFields(), std::back_inserter(fields));
    return fields;
}

void RZUserProfileDataSource::fieldBecameFirstResponder(RZUserProfileField &field)
{
    currentField_ = &field;
    GoogleAnalyticsHelper::trackEvent("Field Select", "Edit Profile", field.trackingLabel());
    for (const auto &section : sections_) {
        // A section that doesn't hold the field gives an empty path, and one that isn't in a table
        // gives null; neither scrolls.
        const IndexPath path = section->indexPathForField(field);
        UITableView *table = path ? section->tableView() : nullptr;
        if (table)
            scrollToField(field, path, *table);
    }
}

void RZUserProfileDataSource::fieldResignedFirstResponder(RZUserProfileField &field)
{
    // When focus moves from A to B, B may report before A resigns. The comparison keeps A's late
    // notice from clearing B.
    if (currentField_ == &field)
        currentField_ = nullptr;
}

void RZUserProfileDataSource::endEditing()
{
    // The reference is weak, because updates can replace rows. The lock gives null if no field has
    // focus or the field is gone, and otherwise keeps the field alive during the call.
    if (const auto field = currentField_.lock())
        field->resignFirstResponder();
}
