import {timeDisplay} from '@/core/dates';
import i18n from '@/core/i18n';
import {AUTO_CREATED_BY, ShiftTagAuditTrailAction} from '@/store/timesheet/timecard/auditTrailsApi';
import type {HistoryRow, HistorySource} from './historyRow';

/** Returns a row for each changed field. */
export const auditRows = ({auditTrails, nameOf, momenttz}: HistorySource) =>
  auditTrails.flatMap(({id, createdAt: at, changedBy: userId, beforeChange: before, afterChange: after}) => {
    const show = (time?: string) => timeDisplay(time ? momenttz(time) : undefined);
    const row = (text: string, values: HistoryRow['values'], valuePart: number): HistoryRow => ({
      id: `${id} ${text}`,
      at,
      userId,
      text,
      values: {...values, friendlyUserName: nameOf(userId)},
      looks: {2: 'action', [valuePart]: 'changed'},
    });
    return [
      after.timeStart &&
        row(
          '{{friendlyUserName}} <2>edited scheduled start time from</2> {{timeStartBefore}} to <7>{{timeStartAfter}}</7>',
          {timeStartBefore: show(before.timeStart), timeStartAfter: show(after.timeStart)},
          7,
        ),
      after.timeEnd &&
        row(
          '{{friendlyUserName}} <2>edited scheduled end time</2> from {{timeEndBefore}} to <8>{{timeEndAfter}}</8>',
          {timeEndBefore: show(before.timeEnd), timeEndAfter: show(after.timeEnd)},
          8,
        ),
      after.breakOverride != null &&
        row(
          '{{friendlyUserName}} <2>edited scheduled unpaid break</2> to <6>{{newUnpaidBreak}}m</6>',
          {newUnpaidBreak: after.breakOverride},
          6,
        ),
      after.breakDurationOverride != null &&
        row(
          '{{friendlyUserName}} <2>edited actual unpaid break</2> to <6>{{newUnpaidBreak}}m</6>',
          {newUnpaidBreak: after.breakDurationOverride},
          6,
        ),
    ].filter(told => typeof told === 'object');
  });

export const tagRows = ({tagAuditTrails, nameOf, tagNameOf}: HistorySource) =>
  tagAuditTrails.map(({id, createdAt: at, createdBy, shiftTagId, action}): HistoryRow => ({
    id,
    at,
    userId: createdBy,
    text:
      action === ShiftTagAuditTrailAction.ADD
        ? '{{name}} <0>applied {{tag}}</0> shift tag '
        : '{{name}} <0>removed {{tag}}</0> shift tag ',
    values: {name: createdBy === AUTO_CREATED_BY ? i18n.t('Auto') : nameOf(createdBy), tag: tagNameOf(shiftTagId)},
    looks: {0: 'action'},
  }));

export const deletionRows = ({deleteAudits, momenttz}: HistorySource) =>
  deleteAudits.map(
    ({id, createdAt: at, deletedBy: userId, deleterName: deleter, actualStartTime, actualEndTime}): HistoryRow =>
      actualStartTime && actualEndTime
        ? {
            id,
            at,
            userId,
            text: '{{deleter}} <2>deleted clocked records</2> of work hours from <3>{{start}}</3> to <4>{{end}}</4>.',
            values: {
              deleter,
              start: timeDisplay(momenttz(actualStartTime)),
              end: timeDisplay(momenttz(actualEndTime)),
            },
            looks: {2: 'action', 3: 'time', 4: 'time'},
          }
        : {
            id,
            at,
            userId,
            text: '{{deleter}} <2>deleted clocked records</2> of work hours.',
            values: {deleter},
            looks: {2: 'action'},
          },
  );
