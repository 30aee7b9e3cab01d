#pragma once

#include <QString>

// Domains of KeyValueStorage that are used outside the feature that writes them, such as by the page for developers.

// For features without a domain of their own.
inline const QString KeyValueStorageSharedDomain = QStringLiteral("KeyValueStorageSharedDomain");
// For recent searches, saved properties and wishlists.
inline const QString KeyValueStorageRecentsDomain = QStringLiteral("KeyValueStorageRecentsDomain");
// For account data.
inline const QString KeyValueStorageAccountDomain = QStringLiteral("KeyValueStorageAccountDomain");
// For what belongs to the user and has no domain of its own. Emptied when they sign out.
inline const QString KeyValueStorageUserDomain = QStringLiteral("KeyValueStorageUserDomain");
// For notes about reservations. Encrypted, because they outlast the session of the user who made the reservations.
inline const QString KeyValueStorageReservationsDomain = QStringLiteral("KeyValueStorageReservationsDomain");

inline const QString KeyValueStorageCityGuideDomain = QStringLiteral("KeyValueStorageCityGuideDomain");
inline const QString RZGeoFenceManagerDomain = QStringLiteral("RZGeoFenceManagerDomain");
inline const QString ResvanaCloudsDomain = QStringLiteral("ResvanaClouds");
inline const QString KeyValueStorageModestModeDomain = QStringLiteral("KeyValueStorageModestModeDomain");
inline const QString RZPhotoReviewStorageDomain = QStringLiteral("RZPhotoReviewStorageDomain");
inline const QString RZLoginTrackerDomain = QStringLiteral("RZLoginTracker");
inline const QString RZReviewOnTheGoStorageDomain = QStringLiteral("RZReviewOnTheGoStorageDomain");
inline const QString RZStartupLoginBannerDomain = QStringLiteral("RZStartupLoginBanner");
inline const QString CopyTestingStorageDomain = QStringLiteral("CopyTestingStorageDomain");
inline const QString P2GExperimentDomain = QStringLiteral("P2GExperiment");

// Written by earlier versions only.
inline const QString kKeyValueStorageMessagesDomain = QStringLiteral("kKeyValueStorageMessagesDomain");
inline const QString DeeplinkingParametersStorageDomain = QStringLiteral("DeeplinkingParametersStorageDomain");
