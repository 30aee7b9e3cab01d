#pragma once

#include "Platform/Foundation/IndexPath.h"
#include "UI/ReservationForm/Fields/ResvanaDetail.h"

using ResvanaDetails = std::vector<std::shared_ptr<ResvanaDetail>>;

struct FormSection
{
    QString title;
    ResvanaDetails rows;
};
using FormSections = std::vector<FormSection>;
enum class FormDirection { Next, Previous };

// Each lookup returns the first match, or null or an empty path.
std::shared_ptr<ResvanaDetail> resvanaDetailAt(const FormSections &sections, const IndexPath &path);
std::shared_ptr<ResvanaDetail> resvanaDetailForFieldName(const FormSections &sections, const QString &name);
std::shared_ptr<ResvanaDetail> resvanaDetailForTextField(const FormSections &sections, const UITextField &field);
std::shared_ptr<ResvanaDetail> resvanaDetailOfType(const FormSections &sections, ResvanaDetailType type);
IndexPath indexPathForResvanaDetailType(const FormSections &sections, ResvanaDetailType type);
IndexPath indexPathForResvanaDetail(const FormSections &sections, const ResvanaDetail *detail);

// The fields after or before this one that are typed or picked, nearest first.
ResvanaDetails inputDetailsFrom(const FormSections &sections, const ResvanaDetail *detail, FormDirection direction);
bool nonOptionalFieldsCompletedAfter(const FormSections &sections, const ResvanaDetail *detail);
