/*
 * Keeps the field rows of one profile section in step with the profile being edited. addField()
 * records a binding for a value and appends its row; updateFields() then pushes titles and values
 * from profile() into the fields, while the user's changes travel back through the editor. The
 * table calls index rows_ directly, so the paths they get must fit the current row count.
 */
#include "iPhoneUI/ViewControllers/ProfileEditor/Sections/RZUserProfileSectionDataSource.h"

#include "Core/Localization/TranslatedStrings.h"
#include "UI/ProfileFields/Cells/SectionTitles.h"

const RZUserProfile &RZUserProfileSectionDataSource::profile() const
{
    return orEmpty(editor_ ? editor_->edited() : nullptr);
}

void RZUserProfileSectionDataSource::setFieldDelegate(const Weak<RZUserProfileFieldDelegate> &delegate)
{
    for (const Binding &binding : bindings_)
        binding.field->setDelegate(delegate);
}

void RZUserProfileSectionDataSource::updateFields()
{
    // Sets the flag without notifying the table, unlike updateVisibility(), so the caller has to
    // reload it.
    isVisible_ = isShownFor(profile());
    for (const Binding &binding : bindings_) {
        binding.field->setTitle(translatedStringForTag(binding.title));
        binding.show(profile());
    }
}

void RZUserProfileSectionDataSource::updateVisibility()
{
    const bool isVisible = isShownFor(profile());
    // The flag changes before the notification goes out, so a table that asks numberOfSections()
    // in response already gets the new count: 1 after an insertion, 0 after a removal.
    if (std::exchange(isVisible_, isVisible) == isVisible)
        return;
    if (isVisible)
        notifySectionsInserted({0});
    else
        notifySectionsRemoved({0});
}

IndexPath RZUserProfileSectionDataSource::indexPathForField(const RZUserProfileField &field) const
{
    const RZUserProfileFields fields = profileFields();
    const auto found = std::ranges::find(fields, &field, &std::shared_ptr<RZUserProfileField>::get);
    return found == fields.end() ? IndexPath() : IndexPath{0, int(found - fields.begin())};
}

QString RZUserProfileSectionDataSource::titleForKeyPath(const QString &key) const
{
    // A bound field that setRows() has left out of rows_ gets no title.
    const auto binding = std::ranges::find(bindings_, key, &Binding::key);
    if (binding == bindings_.end() || std::ranges::find(rows_, binding->field) == rows_.end())
        return {};
    const QString title = binding->field->title(), section = headerTitle();
    return section.isEmpty() ? title : section + " > " + title;
}

std::shared_ptr<UITableViewCell> RZUserProfileSectionDataSource::tableViewCellForRowAtIndexPath(UITableView &table,
                                                                                                const IndexPath &path)
{
    const auto cell = rows_[size_t(path.row)]->fieldView();
    cell->setPalette(palette_);
    cell->setCellTypeForIndexPath(path, table);
    return cell;
}

void RZUserProfileSectionDataSource::tableViewWillDisplayHeaderView(UITableView &, UIView &header, int)
{
    styleSectionHeader(header, *palette_);
}

void RZUserProfileSectionDataSource::tableViewDidSelectRowAtIndexPath(UITableView &, const IndexPath &path)
{
    const auto field = rows_[size_t(path.row)];
    field->becomeFirstResponder();
}
